/*
 * Registers the shared barbecue requests, unchanged, as the rows of
 * `night_BBQ_customer_request_db`.
 */
import { requests } from '#content/goods/barbecue';
import { rows } from '@/cfg';

export default rows('night_BBQ_customer_request_db', 'common', requests);
