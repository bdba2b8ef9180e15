/*
 * Publishes the forecast items from the goods folder unchanged as a table.
 */
import { forecastItems } from '#content/goods/forecast';
import { rows } from '@/cfg';

export default rows('next_forecast_item_db', 'common', forecastItems);
