import { rows } from '@/cfg';

export default rows('second_hand_base_config_db', 'common', [{ id: 1, refreshCd: 300 }]);
