/*
 * Lays out a wide hall from left to right in the order of the first visits: number machine, sofa,
 * counter, photo room and arch. A station's spot on the floor and its sign share one x. The
 * counter has two signs in the same place, for the application and for the certificate, and the
 * dialog shows one at a time.
 */
import { group, image, spot } from '@/kit/words';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';

/**
 * The x of each station. Spots and signs both use them, so a station moves as a whole.
 */
const [MACHINE, SOFA, COUNTER, DOOR, ARCH] = [-664, -340, 40, 410, 720];
const FLOOR = -64;

export default stage(
  { ground: 'game/wedding/hall', width: 1840, place: '婚姻登记处', icon: 'ring', task: '取号办理手续' },
  [
    spot('nodeNumbers', { x: MACHINE, y: FLOOR }),
    spot('nodeShaFa', { x: SOFA, y: FLOOR }),
    spot('nodeCounter', { x: COUNTER, y: FLOOR }),
    spot('nodePhotoRoom', { x: DOOR, y: FLOOR }),
    spot('nodeMark', { x: ARCH, y: FLOOR }),
    person('nodeOldHe', { x: SOFA - 66, y: -34 }),
    person('nodeOldShe', { x: SOFA + 66, y: -34 }),
    person('nodeRole', { x: -800, y: -110 }),
    person('nodeLover', { x: -868, y: -100 }),
    group('nodeXing', thing('nodeStar', 'game/wedding/star', { x: 0, y: 0 }), { x: 0, y: 0, hidden: true }),
  ],
  [
    sign('buttonPao', '取号', { x: MACHINE, y: 126 }),
    sign('buttonPao2', '坐一会儿', { x: SOFA, y: 92 }),
    sign('buttonPao3', '办手续', { x: COUNTER, y: 150 }),
    sign('buttonPao4', '去照相', { x: DOOR, y: 140 }),
    sign('buttonPao5', '领证', { x: COUNTER, y: 150 }),
    sign('buttonPao6', '站到下面去', { x: ARCH, y: 40 }),
  ],
  [group('nodePrint', image('spritePrint', { width: 236, height: 280 }), { x: 0, y: 0, hidden: true })],
);
