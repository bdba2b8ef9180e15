import { LIMITED } from '#content/goods/anniversary/chests';
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [{ id: LIMITED.hat, slotName: 'party', attName: 'party-red', bCoversHair: true }]);
