// Written by scripts/pictures.mjs.
import _10h from '../../public/pictures/10h.svg';
import _11h from '../../public/pictures/11h.svg';
import _12h from '../../public/pictures/12h.svg';
import _1h from '../../public/pictures/1h.svg';
import _1r from '../../public/pictures/1r.svg';
import _2h from '../../public/pictures/2h.svg';
import _2r from '../../public/pictures/2r.svg';
import _3h from '../../public/pictures/3h.svg';
import _3r from '../../public/pictures/3r.svg';
import _4h from '../../public/pictures/4h.svg';
import _4r from '../../public/pictures/4r.svg';
import _5h from '../../public/pictures/5h.svg';
import _5r from '../../public/pictures/5r.svg';
import _6h from '../../public/pictures/6h.svg';
import _6r from '../../public/pictures/6r.svg';
import _7h from '../../public/pictures/7h.svg';
import _8h from '../../public/pictures/8h.svg';
import _9h from '../../public/pictures/9h.svg';
import _accset1 from '../../public/pictures/accset1.svg';
import _addnet from '../../public/pictures/addnet.svg';
import _airasia from '../../public/pictures/airasia.svg';
import _airline_2p from '../../public/pictures/airline_2p.svg';
import _airline_5j from '../../public/pictures/airline_5j.svg';
import _airline_ak from '../../public/pictures/airline_ak.svg';
import _airline_br from '../../public/pictures/airline_br.svg';
import _airline_ci from '../../public/pictures/airline_ci.svg';
import _airline_cx from '../../public/pictures/airline_cx.svg';
import _airline_d7 from '../../public/pictures/airline_d7.svg';
import _airline_dg from '../../public/pictures/airline_dg.svg';
import _airline_ek from '../../public/pictures/airline_ek.svg';
import _airline_ey from '../../public/pictures/airline_ey.svg';
import _airline_ga from '../../public/pictures/airline_ga.svg';
import _airline_jl from '../../public/pictures/airline_jl.svg';
import _airline_ke from '../../public/pictures/airline_ke.svg';
import _airline_mh from '../../public/pictures/airline_mh.svg';
import _airline_nh from '../../public/pictures/airline_nh.svg';
import _airline_oz from '../../public/pictures/airline_oz.svg';
import _airline_pr from '../../public/pictures/airline_pr.svg';
import _airline_qf from '../../public/pictures/airline_qf.svg';
import _airline_qr from '../../public/pictures/airline_qr.svg';
import _airline_sq from '../../public/pictures/airline_sq.svg';
import _airline_sv from '../../public/pictures/airline_sv.svg';
import _airline_tg from '../../public/pictures/airline_tg.svg';
import _airline_tk from '../../public/pictures/airline_tk.svg';
import _airline_tr from '../../public/pictures/airline_tr.svg';
import _airline_ua from '../../public/pictures/airline_ua.svg';
import _airline_uo from '../../public/pictures/airline_uo.svg';
import _airline_vn from '../../public/pictures/airline_vn.svg';
import _airline_z2 from '../../public/pictures/airline_z2.svg';
import _airplane_90 from '../../public/pictures/airplane_90.svg';
import _airplane_tilt_tile_sky from '../../public/pictures/airplane_tilt_tile_sky.svg';
import _alerticon from '../../public/pictures/alerticon.svg';
import _allset from '../../public/pictures/allset.svg';
import _arrow_down from '../../public/pictures/arrow_down.svg';
import _arrow_left from '../../public/pictures/arrow_left.svg';
import _arrow_right from '../../public/pictures/arrow_right.svg';
import _arrow_up from '../../public/pictures/arrow_up.svg';
import _arrows_clockwise from '../../public/pictures/arrows_clockwise.svg';
import _arrows_left_right from '../../public/pictures/arrows_left_right.svg';
import _atn_pl from '../../public/pictures/atn_pl.svg';
import _background from '../../public/pictures/background.svg';
import _bank_tile_gold from '../../public/pictures/bank_tile_gold.svg';
import _barcode_tile_coral from '../../public/pictures/barcode_tile_coral.svg';
import _basket_tile_mint from '../../public/pictures/basket_tile_mint.svg';
import _bdo from '../../public/pictures/bdo.svg';
import _bed_tile_sky from '../../public/pictures/bed_tile_sky.svg';
import _bell from '../../public/pictures/bell.svg';
import _bg_bottom from '../../public/pictures/bg_bottom.svg';
import _bg_login from '../../public/pictures/bg_login.svg';
import _bg_receipt from '../../public/pictures/bg_receipt.svg';
import _bgsuccess from '../../public/pictures/bgsuccess.svg';
import _bkk_ps from '../../public/pictures/bkk_ps.svg';
import _black_star from '../../public/pictures/black_star.svg';
import _blueicon from '../../public/pictures/blueicon.svg';
import _borzo from '../../public/pictures/borzo.svg';
import _briefcase from '../../public/pictures/briefcase.svg';
import _buildings from '../../public/pictures/buildings.svg';
import _buildings_filled_sky from '../../public/pictures/buildings_filled_sky.svg';
import _buildings_tile_sky from '../../public/pictures/buildings_tile_sky.svg';
import _bus_tile_sky from '../../public/pictures/bus_tile_sky.svg';
import _calendar_blank from '../../public/pictures/calendar_blank.svg';
import _calendar_blank_filled_sky from '../../public/pictures/calendar_blank_filled_sky.svg';
import _calendar_check_filled_gold from '../../public/pictures/calendar_check_filled_gold.svg';
import _calendar_check_tile_sky from '../../public/pictures/calendar_check_tile_sky.svg';
import _call from '../../public/pictures/call.svg';
import _camera from '../../public/pictures/camera.svg';
import _camerabg from '../../public/pictures/camerabg.svg';
import _cancelicon from '../../public/pictures/cancelicon.svg';
import _cancelled from '../../public/pictures/cancelled.svg';
import _car_tile_mint from '../../public/pictures/car_tile_mint.svg';
import _caret_double_left from '../../public/pictures/caret_double_left.svg';
import _caret_double_right from '../../public/pictures/caret_double_right.svg';
import _caret_down from '../../public/pictures/caret_down.svg';
import _caret_left from '../../public/pictures/caret_left.svg';
import _caret_right from '../../public/pictures/caret_right.svg';
import _cash_register_tile_mint from '../../public/pictures/cash_register_tile_mint.svg';
import _cashincompleted from '../../public/pictures/cashincompleted.svg';
import _cebgo from '../../public/pictures/cebgo.svg';
import _cebuana from '../../public/pictures/cebuana.svg';
import _cebupacific from '../../public/pictures/cebupacific.svg';
import _cell_tower_tile_sky from '../../public/pictures/cell_tower_tile_sky.svg';
import _center_marker from '../../public/pictures/center_marker.svg';
import _center_marker_active from '../../public/pictures/center_marker_active.svg';
import _changeemail from '../../public/pictures/changeemail.svg';
import _changetranspass from '../../public/pictures/changetranspass.svg';
import _chart_bar from '../../public/pictures/chart_bar.svg';
import _chart_bar_filled_gold from '../../public/pictures/chart_bar_filled_gold.svg';
import _chart_bar_tile_lilac from '../../public/pictures/chart_bar_tile_lilac.svg';
import _chart_donut_tile_gold from '../../public/pictures/chart_donut_tile_gold.svg';
import _chart_line_up_tile_gold from '../../public/pictures/chart_line_up_tile_gold.svg';
import _chat_circle_dots from '../../public/pictures/chat_circle_dots.svg';
import _chats_circle_tile_lilac from '../../public/pictures/chats_circle_tile_lilac.svg';
import _check from '../../public/pictures/check.svg';
import _check_circle_filled_gold from '../../public/pictures/check_circle_filled_gold.svg';
import _cherry from '../../public/pictures/cherry.svg';
import _cignal from '../../public/pictures/cignal.svg';
import _city from '../../public/pictures/city.svg';
import _clipboard_text from '../../public/pictures/clipboard_text.svg';
import _clipboard_text_tile_coral from '../../public/pictures/clipboard_text_tile_coral.svg';
import _clock from '../../public/pictures/clock.svg';
import _clock_countdown_filled_gold from '../../public/pictures/clock_countdown_filled_gold.svg';
import _clock_counter_clockwise from '../../public/pictures/clock_counter_clockwise.svg';
import _clock_counter_clockwise_tile_mint from '../../public/pictures/clock_counter_clockwise_tile_mint.svg';
import _cloud_arrow_up from '../../public/pictures/cloud_arrow_up.svg';
import _coffee_tile_sky from '../../public/pictures/coffee_tile_sky.svg';
import _coins_tile_lilac from '../../public/pictures/coins_tile_lilac.svg';
import _comingsoon from '../../public/pictures/comingsoon.svg';
import _compass from '../../public/pictures/compass.svg';
import _compass_active from '../../public/pictures/compass_active.svg';
import _completeframe from '../../public/pictures/completeframe.svg';
import _connecting_lines_left from '../../public/pictures/connecting_lines_left.svg';
import _copy from '../../public/pictures/copy.svg';
import _corvane from '../../public/pictures/corvane.svg';
import _corvanehub from '../../public/pictures/corvanehub.svg';
import _corvanev2 from '../../public/pictures/corvanev2.svg';
import _credit_card from '../../public/pictures/credit_card.svg';
import _credit_card_tile_gold from '../../public/pictures/credit_card_tile_gold.svg';
import _crosshair from '../../public/pictures/crosshair.svg';
import _currency_circle_dollar_tile_gold from '../../public/pictures/currency_circle_dollar_tile_gold.svg';
import _dalton from '../../public/pictures/dalton.svg';
import _dashboard from '../../public/pictures/dashboard.svg';
import _davao from '../../public/pictures/davao.svg';
import _device_mobile from '../../public/pictures/device_mobile.svg';
import _device_mobile_filled_gold from '../../public/pictures/device_mobile_filled_gold.svg';
import _device_mobile_tile_gold from '../../public/pictures/device_mobile_tile_gold.svg';
import _ding from '../../public/pictures/ding.svg';
import _dominion from '../../public/pictures/dominion.svg';
import _done from '../../public/pictures/done.svg';
import _dots_three_circle_tile_sand from '../../public/pictures/dots_three_circle_tile_sand.svg';
import _dots_three_vertical from '../../public/pictures/dots_three_vertical.svg';
import _download_simple from '../../public/pictures/download_simple.svg';
import _dragonpay from '../../public/pictures/dragonpay.svg';
import _drop_tile_sky from '../../public/pictures/drop_tile_sky.svg';
import _e_ready_platinum from '../../public/pictures/e_ready_platinum.svg';
import _e_ready_titanium from '../../public/pictures/e_ready_titanium.svg';
import _empty from '../../public/pictures/empty.svg';
import _entrego from '../../public/pictures/entrego.svg';
import _envelope_simple from '../../public/pictures/envelope_simple.svg';
import _envelope_simple_filled_gold from '../../public/pictures/envelope_simple_filled_gold.svg';
import _estrada from '../../public/pictures/estrada.svg';
import _exclamation_mark from '../../public/pictures/exclamation_mark.svg';
import _exquisite from '../../public/pictures/exquisite.svg';
import _eye from '../../public/pictures/eye.svg';
import _eye_slash from '../../public/pictures/eye_slash.svg';
import _file_text from '../../public/pictures/file_text.svg';
import _fillup from '../../public/pictures/fillup.svg';
import _first_aid_kit_tile_mint from '../../public/pictures/first_aid_kit_tile_mint.svg';
import _flag from '../../public/pictures/flag.svg';
import _flower_lotus_tile_coral from '../../public/pictures/flower_lotus_tile_coral.svg';
import _footer_logo from '../../public/pictures/footer_logo.svg';
import _forgot from '../../public/pictures/forgot.svg';
import _fpgicon from '../../public/pictures/fpgicon.svg';
import _funnel from '../../public/pictures/funnel.svg';
import _funnel_filled_gold from '../../public/pictures/funnel_filled_gold.svg';
import _gauge_tile_lilac from '../../public/pictures/gauge_tile_lilac.svg';
import _gcash from '../../public/pictures/gcash.svg';
import _gear_six from '../../public/pictures/gear_six.svg';
import _gear_six_tile_sand from '../../public/pictures/gear_six_tile_sand.svg';
import _gift_tile_gold from '../../public/pictures/gift_tile_gold.svg';
import _globe from '../../public/pictures/globe.svg';
import _globe_2 from '../../public/pictures/globe_2.svg';
import _globe_hemisphere_east_tile_sky from '../../public/pictures/globe_hemisphere_east_tile_sky.svg';
import _gps from '../../public/pictures/gps.svg';
import _graduation_cap_tile_coral from '../../public/pictures/graduation_cap_tile_coral.svg';
import _gray_star from '../../public/pictures/gray_star.svg';
import _hand_coins_tile_gold from '../../public/pictures/hand_coins_tile_gold.svg';
import _hand_heart_tile_coral from '../../public/pictures/hand_heart_tile_coral.svg';
import _handshake_tile_coral from '../../public/pictures/handshake_tile_coral.svg';
import _hash from '../../public/pictures/hash.svg';
import _headset_tile_lilac from '../../public/pictures/headset_tile_lilac.svg';
import _heartbeat_tile_mint from '../../public/pictures/heartbeat_tile_mint.svg';
import _hongleong from '../../public/pictures/hongleong.svg';
import _hotel_img from '../../public/pictures/hotel_img.svg';
import _house from '../../public/pictures/house.svg';
import _house_filled_gold from '../../public/pictures/house_filled_gold.svg';
import _house_line_tile_mint from '../../public/pictures/house_line_tile_mint.svg';
import _id from '../../public/pictures/id.svg';
import _id_approved from '../../public/pictures/id_approved.svg';
import _id_rejected from '../../public/pictures/id_rejected.svg';
import _identification_card_filled_gold from '../../public/pictures/identification_card_filled_gold.svg';
import _image_tile_sand from '../../public/pictures/image_tile_sand.svg';
import _info from '../../public/pictures/info.svg';
import _instapay_ic from '../../public/pictures/instapay_ic.svg';
import _iremit from '../../public/pictures/iremit.svg';
import _island_tile_sky from '../../public/pictures/island_tile_sky.svg';
import _jcb from '../../public/pictures/jcb.svg';
import _jnt from '../../public/pictures/jnt.svg';
import _jrf_pl from '../../public/pictures/jrf_pl.svg';
import _key from '../../public/pictures/key.svg';
import _key_filled_gold from '../../public/pictures/key_filled_gold.svg';
import _kycbg from '../../public/pictures/kycbg.svg';
import _kzr from '../../public/pictures/kzr.svg';
import _lalamove from '../../public/pictures/lalamove.svg';
import _letter_circle_p_tile_sky from '../../public/pictures/letter_circle_p_tile_sky.svg';
import _lightning_filled_gold from '../../public/pictures/lightning_filled_gold.svg';
import _lightning_tile_gold from '../../public/pictures/lightning_tile_gold.svg';
import _link_simple from '../../public/pictures/link_simple.svg';
import _link_simple_filled_gold from '../../public/pictures/link_simple_filled_gold.svg';
import _list from '../../public/pictures/list.svg';
import _lock_key from '../../public/pictures/lock_key.svg';
import _lock_key_filled_gold from '../../public/pictures/lock_key_filled_gold.svg';
import _lock_simple from '../../public/pictures/lock_simple.svg';
import _magnifying_glass from '../../public/pictures/magnifying_glass.svg';
import _malayanicon from '../../public/pictures/malayanicon.svg';
import _malayanicon2 from '../../public/pictures/malayanicon2.svg';
import _map_pin from '../../public/pictures/map_pin.svg';
import _map_pin_area_filled_coral from '../../public/pictures/map_pin_area_filled_coral.svg';
import _map_pin_area_filled_mint from '../../public/pictures/map_pin_area_filled_mint.svg';
import _map_pin_line_filled_gold from '../../public/pictures/map_pin_line_filled_gold.svg';
import _maplocation from '../../public/pictures/maplocation.svg';
import _mappin from '../../public/pictures/mappin.svg';
import _mariagarcia from '../../public/pictures/mariagarcia.svg';
import _mask from '../../public/pictures/mask.svg';
import _mastercard from '../../public/pictures/mastercard.svg';
import _maxi_platinum from '../../public/pictures/maxi_platinum.svg';
import _maxi_titanium from '../../public/pictures/maxi_titanium.svg';
import _maxicareicon from '../../public/pictures/maxicareicon.svg';
import _medal_tile_lilac from '../../public/pictures/medal_tile_lilac.svg';
import _metroturf from '../../public/pictures/metroturf.svg';
import _mindanao from '../../public/pictures/mindanao.svg';
import _minus from '../../public/pictures/minus.svg';
import _money from '../../public/pictures/money.svg';
import _money_wavy_tile_gold from '../../public/pictures/money_wavy_tile_gold.svg';
import _moneygram from '../../public/pictures/moneygram.svg';
import _motorcycle_tile_mint from '../../public/pictures/motorcycle_tile_mint.svg';
import _mountains_tile_sky from '../../public/pictures/mountains_tile_sky.svg';
import _mwks from '../../public/pictures/mwks.svg';
import _mwks_icon from '../../public/pictures/mwks_icon.svg';
import _navigation from '../../public/pictures/navigation.svg';
import _navigation_active from '../../public/pictures/navigation_active.svg';
import _newmessage from '../../public/pictures/newmessage.svg';
import _newupload from '../../public/pictures/newupload.svg';
import _ninjavan from '../../public/pictures/ninjavan.svg';
import _note_international from '../../public/pictures/note_international.svg';
import _numpad from '../../public/pictures/numpad.svg';
import _ocbc from '../../public/pictures/ocbc.svg';
import _oksxpress from '../../public/pictures/oksxpress.svg';
import _ostrela from '../../public/pictures/ostrela.svg';
import _outbound from '../../public/pictures/outbound.svg';
import _p0027 from '../../public/pictures/p0027.svg';
import _p0146 from '../../public/pictures/p0146.svg';
import _p0272 from '../../public/pictures/p0272.svg';
import _p0314 from '../../public/pictures/p0314.svg';
import _p0346 from '../../public/pictures/p0346.svg';
import _package_filled_gold from '../../public/pictures/package_filled_gold.svg';
import _package_tile_mint from '../../public/pictures/package_tile_mint.svg';
import _paper_plane_tilt_tile_gold from '../../public/pictures/paper_plane_tilt_tile_gold.svg';
import _path from '../../public/pictures/path.svg';
import _pawnshop from '../../public/pictures/pawnshop.svg';
import _paymaya from '../../public/pictures/paymaya.svg';
import _paymongo from '../../public/pictures/paymongo.svg';
import _paypal from '../../public/pictures/paypal.svg';
import _pencil_simple from '../../public/pictures/pencil_simple.svg';
import _pendingimage from '../../public/pictures/pendingimage.svg';
import _pesonet_ic from '../../public/pictures/pesonet_ic.svg';
import _phairlines from '../../public/pictures/phairlines.svg';
import _philippines from '../../public/pictures/philippines.svg';
import _phone from '../../public/pictures/phone.svg';
import _piggy_bank_tile_gold from '../../public/pictures/piggy_bank_tile_gold.svg';
import _pl0004 from '../../public/pictures/pl0004.svg';
import _plus from '../../public/pictures/plus.svg';
import _plus_circle_tile_gold from '../../public/pictures/plus_circle_tile_gold.svg';
import _png_cq from '../../public/pictures/png_cq.svg';
import _presentation_chart_tile_lilac from '../../public/pictures/presentation_chart_tile_lilac.svg';
import _prima_gold from '../../public/pictures/prima_gold.svg';
import _prima_silver from '../../public/pictures/prima_silver.svg';
import _processing from '../../public/pictures/processing.svg';
import _qr_code from '../../public/pictures/qr_code.svg';
import _qr_code_filled_gold from '../../public/pictures/qr_code_filled_gold.svg';
import _qr_code_tile_gold from '../../public/pictures/qr_code_tile_gold.svg';
import _quickloan from '../../public/pictures/quickloan.svg';
import _rct_ps from '../../public/pictures/rct_ps.svg';
import _rdpawnshop from '../../public/pictures/rdpawnshop.svg';
import _receipt_bottom_malayan from '../../public/pictures/receipt_bottom_malayan.svg';
import _receipt_tile_gold from '../../public/pictures/receipt_tile_gold.svg';
import _receipt_tile_sky from '../../public/pictures/receipt_tile_sky.svg';
import _rectangle from '../../public/pictures/rectangle.svg';
import _rectangle_one from '../../public/pictures/rectangle_one.svg';
import _rectangle_radius from '../../public/pictures/rectangle_radius.svg';
import _rectangle_three from '../../public/pictures/rectangle_three.svg';
import _rectangle_two from '../../public/pictures/rectangle_two.svg';
import _redlock from '../../public/pictures/redlock.svg';
import _rejected from '../../public/pictures/rejected.svg';
import _rejectedalert from '../../public/pictures/rejectedalert.svg';
import _reminder from '../../public/pictures/reminder.svg';
import _return_intl from '../../public/pictures/return_intl.svg';
import _rows from '../../public/pictures/rows.svg';
import _rox_ps from '../../public/pictures/rox_ps.svg';
import _samplesign from '../../public/pictures/samplesign.svg';
import _scales_tile_mint from '../../public/pictures/scales_tile_mint.svg';
import _scan from '../../public/pictures/scan.svg';
import _scan_smiley_filled_gold from '../../public/pictures/scan_smiley_filled_gold.svg';
import _scanme from '../../public/pictures/scanme.svg';
import _seal_percent_tile_lilac from '../../public/pictures/seal_percent_tile_lilac.svg';
import _searchimage from '../../public/pictures/searchimage.svg';
import _searchneaby from '../../public/pictures/searchneaby.svg';
import _searchrider from '../../public/pictures/searchrider.svg';
import _secbank from '../../public/pictures/secbank.svg';
import _seen from '../../public/pictures/seen.svg';
import _selected from '../../public/pictures/selected.svg';
import _selfie from '../../public/pictures/selfie.svg';
import _sendchat from '../../public/pictures/sendchat.svg';
import _shaded from '../../public/pictures/shaded.svg';
import _share_network from '../../public/pictures/share_network.svg';
import _share_network_tile_lilac from '../../public/pictures/share_network_tile_lilac.svg';
import _sharjah from '../../public/pictures/sharjah.svg';
import _shield_check_tile_mint from '../../public/pictures/shield_check_tile_mint.svg';
import _shopping_bag from '../../public/pictures/shopping_bag.svg';
import _shopping_bag_tile_coral from '../../public/pictures/shopping_bag_tile_coral.svg';
import _shopping_cart_simple from '../../public/pictures/shopping_cart_simple.svg';
import _sign_out from '../../public/pictures/sign_out.svg';
import _signpost from '../../public/pictures/signpost.svg';
import _skyjet from '../../public/pictures/skyjet.svg';
import _sliders_horizontal from '../../public/pictures/sliders_horizontal.svg';
import _smart from '../../public/pictures/smart.svg';
import _soldout from '../../public/pictures/soldout.svg';
import _squares_four from '../../public/pictures/squares_four.svg';
import _squares_four_tile_gold from '../../public/pictures/squares_four_tile_gold.svg';
import _star from '../../public/pictures/star.svg';
import _star_2 from '../../public/pictures/star_2.svg';
import _star_tile_lilac from '../../public/pictures/star_tile_lilac.svg';
import _storefront_tile_coral from '../../public/pictures/storefront_tile_coral.svg';
import _storefront_tile_gold from '../../public/pictures/storefront_tile_gold.svg';
import _stpatrick from '../../public/pictures/stpatrick.svg';
import _success_domestic from '../../public/pictures/success_domestic.svg';
import _success_icon_malayan from '../../public/pictures/success_icon_malayan.svg';
import _suitcase_rolling from '../../public/pictures/suitcase_rolling.svg';
import _swap_tile_gold from '../../public/pictures/swap_tile_gold.svg';
import _tag_filled_gold from '../../public/pictures/tag_filled_gold.svg';
import _tag_tile_gold from '../../public/pictures/tag_tile_gold.svg';
import _tambunting from '../../public/pictures/tambunting.svg';
import _taxi_tile_mint from '../../public/pictures/taxi_tile_mint.svg';
import _television_simple_tile_sky from '../../public/pictures/television_simple_tile_sky.svg';
import _test_map from '../../public/pictures/test_map.svg';
import _test_profile from '../../public/pictures/test_profile.svg';
import _thermometer_hot_tile_sky from '../../public/pictures/thermometer_hot_tile_sky.svg';
import _ticket_filled_gold from '../../public/pictures/ticket_filled_gold.svg';
import _ticket_tile_sky from '../../public/pictures/ticket_tile_sky.svg';
import _ticketing_email from '../../public/pictures/ticketing_email.svg';
import _ticketing_messenger from '../../public/pictures/ticketing_messenger.svg';
import _tip_jar_tile_lilac from '../../public/pictures/tip_jar_tile_lilac.svg';
import _tm from '../../public/pictures/tm.svg';
import _tnt from '../../public/pictures/tnt.svg';
import _tolvo from '../../public/pictures/tolvo.svg';
import _transfast from '../../public/pictures/transfast.svg';
import _transportify from '../../public/pictures/transportify.svg';
import _trash from '../../public/pictures/trash.svg';
import _tree_structure_tile_lilac from '../../public/pictures/tree_structure_tile_lilac.svg';
import _truck from '../../public/pictures/truck.svg';
import _truck_tile_mint from '../../public/pictures/truck_tile_mint.svg';
import _ucpb from '../../public/pictures/ucpb.svg';
import _umbrella_tile_mint from '../../public/pictures/umbrella_tile_mint.svg';
import _uncheck from '../../public/pictures/uncheck.svg';
import _upload from '../../public/pictures/upload.svg';
import _user from '../../public/pictures/user.svg';
import _user_circle from '../../public/pictures/user_circle.svg';
import _user_circle_filled_gold from '../../public/pictures/user_circle_filled_gold.svg';
import _user_circle_plus_filled_sand from '../../public/pictures/user_circle_plus_filled_sand.svg';
import _user_circle_tile_coral from '../../public/pictures/user_circle_tile_coral.svg';
import _user_filled_gold from '../../public/pictures/user_filled_gold.svg';
import _user_plus_tile_lilac from '../../public/pictures/user_plus_tile_lilac.svg';
import _users from '../../public/pictures/users.svg';
import _users_four_tile_lilac from '../../public/pictures/users_four_tile_lilac.svg';
import _users_three_tile_lilac from '../../public/pictures/users_three_tile_lilac.svg';
import _verify_email from '../../public/pictures/verify_email.svg';
import _verify_mobile from '../../public/pictures/verify_mobile.svg';
import _visa from '../../public/pictures/visa.svg';
import _wallet from '../../public/pictures/wallet.svg';
import _wallet_filled_gold from '../../public/pictures/wallet_filled_gold.svg';
import _wallet_tile_gold from '../../public/pictures/wallet_tile_gold.svg';
import _wenzopay from '../../public/pictures/wenzopay.svg';
import _western from '../../public/pictures/western.svg';
import _white_star from '../../public/pictures/white_star.svg';
import _wifi_high_tile_sky from '../../public/pictures/wifi_high_tile_sky.svg';
import _x from '../../public/pictures/x.svg';

export const pictures = {
  '10h': _10h,
  '10r': _4r,
  '11h': _11h,
  '11r': _5r,
  '12h': _12h,
  '12r': _6r,
  '1h': _1h,
  '1r': _1r,
  '2h': _2h,
  '2r': _2r,
  '3h': _3h,
  '3r': _3r,
  '4h': _4h,
  '4r': _4r,
  '5h': _5h,
  '5r': _5r,
  '6h': _6h,
  '6r': _6r,
  '7h': _7h,
  '7r': _1r,
  '8h': _8h,
  '8r': _2r,
  '9h': _9h,
  '9r': _3r,
  'ATN-PL': _atn_pl,
  'BKK-PS': _bkk_ps,
  'JRF-PL': _jrf_pl,
  P0027: _p0027,
  P0146: _p0146,
  P0272: _p0272,
  P0314: _p0314,
  P0346: _p0346,
  PL0004: _pl0004,
  'PNG-CQ': _png_cq,
  'RCT-PS': _rct_ps,
  'ROX-PS': _rox_ps,
  account: _user_circle_tile_coral,
  accset1: _accset1,
  addaccount: _user_plus_tile_lilac,
  addbill: _plus_circle_tile_gold,
  addnet: _addnet,
  airasia: _airasia,
  airline: _airplane_tilt_tile_sky,
  airline_2P: _airline_2p,
  airline_5J: _airline_5j,
  airline_AK: _airline_ak,
  airline_BR: _airline_br,
  airline_CI: _airline_ci,
  airline_CX: _airline_cx,
  airline_D7: _airline_d7,
  airline_DG: _airline_dg,
  airline_EK: _airline_ek,
  airline_EY: _airline_ey,
  airline_GA: _airline_ga,
  airline_JL: _airline_jl,
  airline_KE: _airline_ke,
  airline_MH: _airline_mh,
  airline_NH: _airline_nh,
  airline_OZ: _airline_oz,
  airline_PR: _airline_pr,
  airline_QF: _airline_qf,
  airline_QR: _airline_qr,
  airline_SQ: _airline_sq,
  airline_SV: _airline_sv,
  airline_TG: _airline_tg,
  airline_TK: _airline_tk,
  airline_TR: _airline_tr,
  airline_UA: _airline_ua,
  airline_UO: _airline_uo,
  airline_VN: _airline_vn,
  airline_Z2: _airline_z2,
  alerticon: _alerticon,
  allservice: _squares_four_tile_gold,
  allset: _allset,
  amount: _tag_tile_gold,
  autoquota: _gauge_tile_lilac,
  background: _background,
  bank: _bank_tile_gold,
  banktransfer: _bank_tile_gold,
  bdo: _bdo,
  bg_bottom: _bg_bottom,
  bg_login: _bg_login,
  bg_receipt: _bg_receipt,
  bgsuccess: _bgsuccess,
  bills: _receipt_tile_gold,
  black_star: _black_star,
  blueIcon: _blueicon,
  bonus: _medal_tile_lilac,
  booking: _calendar_check_tile_sky,
  borzo: _borzo,
  breakfast: _coffee_tile_sky,
  buycodes: _barcode_tile_coral,
  cab: _taxi_tile_mint,
  calendarblue: _calendar_blank_filled_sky,
  call: _call,
  camerabg: _camerabg,
  cancelicon: _cancelicon,
  cancelled: _cancelled,
  cashin: _hand_coins_tile_gold,
  cashincompleted: _cashincompleted,
  cebgo: _cebgo,
  cebuana: _cebuana,
  cebuana_pending: _clock_countdown_filled_gold,
  cebupacific: _cebupacific,
  center_marker: _center_marker,
  center_marker_active: _center_marker_active,
  changeemail: _changeemail,
  changetranspass: _changetranspass,
  charity: _hand_heart_tile_coral,
  chat: _chats_circle_tile_lilac,
  check: _check_circle_filled_gold,
  cherry: _cherry,
  cignal: _cignal,
  cityblue: _buildings_filled_sky,
  comingsoon: _comingsoon,
  compass: _compass,
  compass_active: _compass_active,
  completeframe: _completeframe,
  compulsory: _car_tile_mint,
  connecting_lines_left: _connecting_lines_left,
  convert: _swap_tile_gold,
  corvane: _corvane,
  corvane_logo_malayan: _corvane,
  corvanehub: _corvanehub,
  corvanelogo: _corvane,
  corvaneshop: _shopping_bag_tile_coral,
  corvanev2: _corvanev2,
  courier: _package_tile_mint,
  creditcard: _credit_card_tile_gold,
  dalton: _dalton,
  dashboard: _dashboard,
  davao: _davao,
  ding: _ding,
  directreferrals: _user_plus_tile_lilac,
  dominion: _dominion,
  done: _done,
  dragonpay: _dragonpay,
  dropoff: _map_pin_area_filled_coral,
  e_ready_platinum: _e_ready_platinum,
  e_ready_titanium: _e_ready_titanium,
  empty: _empty,
  entrego: _entrego,
  estrada: _estrada,
  exquisite: _exquisite,
  fillup: _fillup,
  filtered: _funnel_filled_gold,
  flights: _airplane_tilt_tile_sky,
  footer_logo: _footer_logo,
  forex: _currency_circle_dollar_tile_gold,
  forgot: _forgot,
  fpgicon: _fpgicon,
  franchise: _handshake_tile_coral,
  gcash: _gcash,
  genealogy: _tree_structure_tile_lilac,
  genealogy_add: _user_circle_plus_filled_sand,
  genealogy_profile: _user_circle_filled_gold,
  globe: _globe_2,
  government: _scales_tile_mint,
  gps: _gps,
  gray_star: _gray_star,
  heater: _thermometer_hot_tile_sky,
  help_icon: _headset_tile_lilac,
  history: _clock_counter_clockwise_tile_mint,
  hongleong: _hongleong,
  hotel: _bed_tile_sky,
  hotel_img: _hotel_img,
  hotel_transactions: _receipt_tile_sky,
  hoteldashboard: _buildings_tile_sky,
  icuser: _user_filled_gold,
  id: _id,
  id_approved: _id_approved,
  id_rejected: _id_rejected,
  idcheck: _identification_card_filled_gold,
  indirectreferrals: _users_four_tile_lilac,
  infoblue: _blueicon,
  instapay_ic: _instapay_ic,
  insurance: _umbrella_tile_mint,
  insurance2: _umbrella_tile_mint,
  international: _globe_hemisphere_east_tile_sky,
  internet: _wifi_high_tile_sky,
  inventorysys: _cash_register_tile_mint,
  iremit: _iremit,
  items: _package_filled_gold,
  jcb: _jcb,
  jnt: _jnt,
  key2: _key_filled_gold,
  kycbg: _kycbg,
  kzr: _kzr,
  lalamove: _lalamove,
  location_marker: _mappin,
  malayanicon: _malayanicon,
  malayanicon2: _malayanicon2,
  maplocation: _maplocation,
  mappin: _mappin,
  mariagarcia: _mariagarcia,
  market: _storefront_tile_coral,
  marketplace: _storefront_tile_coral,
  marketplaceicon: _storefront_tile_coral,
  mask: _mask,
  mastercard: _mastercard,
  maxi_platinum: _maxi_platinum,
  maxi_titanium: _maxi_titanium,
  maxicareicon: _maxicareicon,
  members: _users_three_tile_lilac,
  memorial: _flower_lotus_tile_coral,
  metroturf: _metroturf,
  mindanao: _mindanao,
  mlmincome: _tip_jar_tile_lilac,
  mobile: _device_mobile_tile_gold,
  mobile2: _device_mobile_filled_gold,
  moneygram: _moneygram,
  mountain: _mountains_tile_sky,
  mwks: _mwks,
  mwks_icon: _mwks_icon,
  mypoints: _star_tile_lilac,
  navhomeActive: _house_filled_gold,
  navigation: _navigation,
  navigation_active: _navigation_active,
  navprofileActive: _user_circle_filled_gold,
  navqrActive: _qr_code_filled_gold,
  navreportActive: _chart_bar_filled_gold,
  network: _tree_structure_tile_lilac,
  networkincome: _coins_tile_lilac,
  newmessage: _newmessage,
  newupload: _newupload,
  ninjavan: _ninjavan,
  note_international: _note_international,
  ocbc: _ocbc,
  oksxpress: _oksxpress,
  ostrela: _ostrela,
  others: _dots_three_circle_tile_sand,
  outbound: _outbound,
  pabili: _basket_tile_mint,
  packagetour: _island_tile_sky,
  parking: _letter_circle_p_tile_sky,
  pawnshop: _pawnshop,
  paymaya: _paymaya,
  paymentmethod: _wallet_filled_gold,
  paymongo: _paymongo,
  paypal: _paypal,
  pendingImage: _pendingimage,
  personal: _heartbeat_tile_mint,
  pesonet_ic: _pesonet_ic,
  phairlines: _phairlines,
  philippines: _philippines,
  pickup: _map_pin_area_filled_mint,
  points: _star_tile_lilac,
  portfolio: _chart_line_up_tile_gold,
  portfolio_dashboard: _chart_donut_tile_gold,
  prepaidhealth: _first_aid_kit_tile_mint,
  pricehotel: _tag_filled_gold,
  prima_gold: _prima_gold,
  prima_silver: _prima_silver,
  privacy: _shield_check_tile_mint,
  processing: _processing,
  profile: _user_circle_filled_gold,
  profileFlight: _headset_tile_lilac,
  quickbooking: _lightning_filled_gold,
  quickloan: _quickloan,
  quotareport: _clipboard_text_tile_coral,
  rdpawnshop: _rdpawnshop,
  realstate: _house_line_tile_mint,
  rebates: _seal_percent_tile_lilac,
  receipt_bottom_malayan: _receipt_bottom_malayan,
  rectangle: _rectangle,
  rectangle_one: _rectangle_one,
  rectangle_radius: _rectangle_radius,
  rectangle_three: _rectangle_three,
  rectangle_two: _rectangle_two,
  redlock: _redlock,
  refer_colored: _link_simple_filled_gold,
  refer_logo: _share_network_tile_lilac,
  rejected: _rejected,
  rejectedalert: _rejectedalert,
  reminder: _reminder,
  remittance: _money_wavy_tile_gold,
  return_intl: _return_intl,
  reward: _gift_tile_gold,
  sales: _chart_bar_tile_lilac,
  samplesign: _samplesign,
  saving: _piggy_bank_tile_gold,
  scan: _qr_code_tile_gold,
  scancheck: _scan_smiley_filled_gold,
  scanme: _scanme,
  scheduled: _calendar_check_filled_gold,
  schools: _graduation_cap_tile_coral,
  searchimage: _searchimage,
  searchneaby: _searchneaby,
  searchrider: _searchrider,
  secbank: _secbank,
  seen: _seen,
  selected: _selected,
  selfie: _selfie,
  send: _paper_plane_tilt_tile_gold,
  sendChat: _sendchat,
  sendmessage: _sendchat,
  settings: _gear_six_tile_sand,
  shaded: _shaded,
  sharjah: _sharjah,
  shop: _storefront_tile_coral,
  skyjet: _skyjet,
  smart: _smart,
  sms2: _envelope_simple_filled_gold,
  soldout: _soldout,
  star: _star_2,
  star_rating: _star_2,
  stops: _map_pin_line_filled_gold,
  stpatrick: _stpatrick,
  success_domestic: _success_domestic,
  success_icon_malayan: _success_icon_malayan,
  summary: _presentation_chart_tile_lilac,
  tambunting: _tambunting,
  telecom: _cell_tower_tile_sky,
  test_map: _test_map,
  test_profile: _test_profile,
  ticketing: _ticket_tile_sky,
  ticketing_call: _call,
  ticketing_email: _ticketing_email,
  ticketing_messenger: _ticketing_messenger,
  tm: _tm,
  tnt: _tnt,
  tolvo: _tolvo,
  tolvoride: _motorcycle_tile_mint,
  transfast: _transfast,
  translock2: _lock_key_filled_gold,
  transportation: _bus_tile_sky,
  transportify: _transportify,
  truck: _truck_tile_mint,
  tv: _television_simple_tile_sky,
  ucpb: _ucpb,
  uncheck: _uncheck,
  unknown: _image_tile_sand,
  unshaded: _uncheck,
  upload: _upload,
  utilities: _lightning_tile_gold,
  verify_email: _verify_email,
  verify_mobile: _verify_mobile,
  viaoutlet: _storefront_tile_gold,
  visa: _visa,
  voucherpromo: _ticket_filled_gold,
  wallet: _wallet_tile_gold,
  wallet_icon: _wallet_filled_gold,
  water: _drop_tile_sky,
  wenzopay: _wenzopay,
  western: _western,
  white_star: _white_star,
  wifi: _wifi_high_tile_sky,
  yellow_star: _star_2,
};

export const lines = {
  add: _plus,
  airplane: _airplane_90,
  amount: _money,
  'arrow-left': _arrow_left,
  arrow_right: _caret_right,
  arrow_right2: _caret_right,
  arrowdown: _arrow_down,
  arrowup: _arrow_up,
  back_arrow: _arrow_left,
  bag: _shopping_cart_simple,
  baggage: _suitcase_rolling,
  bagitem: _shopping_bag,
  booking: _buildings,
  calendar: _calendar_blank,
  calendaricon: _calendar_blank,
  call: _phone,
  camera: _camera,
  cash: _money,
  cashcard: _credit_card,
  chat: _chat_circle_dots,
  check: _check,
  'chevron-left': _caret_left,
  'chevron-right': _caret_right,
  city: _city,
  close: _x,
  code: _numpad,
  copy: _copy,
  creditcard: _credit_card,
  currentloc: _crosshair,
  date: _calendar_blank,
  'date-range': _calendar_blank,
  date_icon: _calendar_blank,
  deliver: _truck,
  document: _file_text,
  double_left: _caret_double_left,
  double_right: _caret_double_right,
  download: _download_simple,
  download_icon_malayan: _download_simple,
  edit: _pencil_simple,
  email: _envelope_simple,
  email2: _envelope_simple,
  'expand-more': _caret_down,
  eye: _eye,
  eyeslash: _eye_slash,
  filter: _funnel,
  globe: _globe,
  hashtag: _hash,
  history: _clock_counter_clockwise,
  home: _house,
  info: _info,
  key: _key,
  'keyboard-backspace': _arrow_left,
  link: _link_simple,
  location: _map_pin,
  locationicon: _map_pin,
  lock: _lock_simple,
  lockicon: _lock_simple,
  logout: _sign_out,
  menu: _list,
  menudot: _dots_three_vertical,
  minus: _minus,
  mobile: _device_mobile,
  mobile1: _device_mobile,
  money: _money,
  moneyicon: _money,
  nationality: _flag,
  navhome: _house,
  navprofile: _user_circle,
  navqr: _qr_code,
  navreport: _chart_bar,
  notif: _bell,
  occu: _briefcase,
  occupation: _briefcase,
  oneway: _arrow_right,
  phone: _phone,
  plus: _plus,
  portfolio_calendar: _calendar_blank,
  portfolio_status: _sliders_horizontal,
  pp_location: _map_pin,
  'priority-high': _exclamation_mark,
  qr: _qr_code,
  quotareport: _clipboard_text,
  recent: _clock_counter_clockwise,
  refer_copied: _check,
  refer_copy: _copy,
  refresh: _arrows_clockwise,
  relationship_malayan: _users,
  right_arrow: _arrow_right,
  roundtrip: _arrows_left_right,
  routing: _path,
  row_column: _squares_four,
  row_vertical: _rows,
  scan: _scan,
  schedule: _clock,
  search: _magnifying_glass,
  searchlocation: _map_pin,
  settings: _gear_six,
  share: _share_network,
  share_icon_malayan: _share_network,
  sms: _envelope_simple,
  star: _star,
  street: _signpost,
  time: _clock,
  translock: _lock_key,
  trash: _trash,
  uploadicon: _cloud_arrow_up,
  user: _user,
  user_malayan: _user,
  visibility: _eye,
  'visibility-off': _eye_slash,
  wallet: _wallet,
};
