/*
 * Says how the three festival hats are worn: the two in the party slot cover the hair, while the
 * crown leaves bCoversHair unset.
 */
import { SPECIAL } from '#content/goods/anniversary/balloons';
import { LIMITED } from '#content/goods/anniversary/chests';
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [
  { id: LIMITED.hat, slotName: 'party', attName: 'party-red', bCoversHair: true },
  { id: SPECIAL.crown, slotName: 'crown', attName: 'crown-yellow' },
  { id: SPECIAL.balloonHat, slotName: 'party', attName: 'party-violet', bCoversHair: true },
]);
