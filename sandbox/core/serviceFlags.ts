/** The flags in an account that open the app's services. */
export const serviceFlags = `
  buy_load regular_load special_load prepaid_card etisalat_load uae_load qar_load sgd_load hkd_load
  ding_load npn_load send_money wenzo_convert_to_loadfund wenzo_to_wenzo smartmoney_send gcash_send
  paymaya_send wenzo_padala_send wenzo_cebuana_send western_union_send western_union_payout
  forex_rate sgd_fund qatar_fund hkd_fund aed_fund myr_fund wenzo_conversion wenzo_padala_payout
  tolvo_cashout tolvo_send iremit_payout bills_payment cash_in ubx_cash_in fund_request
  wenzo_reload_thru_dragonpay debit_xendit paynamics_wallet paynamics_gcash paynamics_maya
  paynamics_shopee paynamics_grab paynamics_coins direct_referrals indirect_referrals
  network_income mlm_income auto_quota quota_report insurance pai_insurance ctpl_insurance
  prepaid_health maxicare_insurance fpg_insurance malayan_insurance domestic_flight
  international_flight corvane_shop mlm_shop seller_portal xendit_cashout forex_wenzo_transfer
  wenzo_padala remittance_transactions network_service network_dashboard genealogy network_report
  earnings_reports my_points network_transaction chat buy_codes account shop my_purchases
  inventory_reports
`
  .trim()
  .split(/\s+/);
