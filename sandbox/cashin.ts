/*
 * Joins the routes of the five cash-in modules into one list.
 */
import bank from './cashin/bank.ts';
import cards from './cashin/cards.ts';
import channels from './cashin/channels.ts';
import dragonpay from './cashin/dragonpay.ts';
import gateways from './cashin/gateways.ts';

export default [...bank, ...channels, ...dragonpay, ...cards, ...gateways];
