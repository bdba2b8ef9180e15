/*
 * Supplies the single row of settings, with adGiftSendAmount at 3.
 */
import { rows } from '@/cfg';

export default rows('live_streaming_base_config_db', 'screens', [{ id: 1, adGiftSendAmount: 3 }]);
