import { rows } from '@/cfg';

// A magnet is full after 20 to 40 game minutes, so that a pull begun at eight ends before the night.
export default rows('salvage_base_config_db', 'common', [{ id: 1, numMax: 8, perDurability: 1, addSpeed: 0.05, addSlowSpeed: 0.025 }]);
