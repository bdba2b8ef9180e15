/*
 * Sets a lit house on a hill, with separate spots for the voice and for the door, so that the
 * speech bubble and the sign '进去看看' don't share a place.
 */
import { picture, spot } from '@/kit/words';
import { person, sign, stage } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/journey/hill', place: '山上的屋子', icon: 'house', task: '看看屋里是谁' },
  [
    picture('game/journey/house', { x: 210, y: 66 }),
    // Shows the speech bubble of the voice in the house
    spot('nodeHouse', { x: 100, y: 20 }),
    person('nodeElement', { x: -140, y: -170 }),
    person('nodeElement2', { x: 460, y: -170 }),
    spot('nodeDoor', { x: 210, y: -90 }),
    person('nodeRole', { x: -460, y: -130 }),
  ],
  [sign('buttonPao2', '进去看看', { x: 210, y: -60 })],
);
