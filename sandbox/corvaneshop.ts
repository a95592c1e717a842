/*
 * Joins the routes for products, places and orders into one list.
 */
import orders from './corvaneshop/orders.ts';
import places from './corvaneshop/places.ts';
import products from './corvaneshop/products.ts';

export default [...products, ...places, ...orders];
