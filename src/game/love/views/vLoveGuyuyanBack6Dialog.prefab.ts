/*
 * Arranges the room for the meeting. `nodeTarget` marks where the player stops running, a little
 * to the left of 雨烟, who sits near the bed.
 */
import { spot } from '@/kit/words';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/journey/inside' },
  [
    spot('nodeBed', { x: 300, y: -60 }),
    spot('nodeBlack', { x: 0, y: 0 }),
    // The open umbrella, stuck in the door.
    thing('nodeUmbrella', 'game/wedding/shared', { x: -384, y: -10 }),
    person('nodeNpc1', { x: 76, y: -64 }),
    person('nodeNpc2', { x: 446, y: -90 }),
    person('nodeGuyuyan', { x: 282, y: -34 }),
    spot('nodeTarget', { x: 178, y: -112 }),
    person('nodeRole', { x: -330, y: -112 }),
  ],
  [sign('buttonPao', '说话', { x: 0, y: 0 })],
);
