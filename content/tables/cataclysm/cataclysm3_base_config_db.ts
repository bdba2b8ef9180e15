import { rows } from '@/cfg';

export default rows('cataclysm3_base_config_db', 'slots', [{ id: 1, contributeGetNeedMoney: 20_000 }]);
