import { area, group, picture, plainButton } from '@/kit/words';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/wedding/studio18' },
  [
    thing('nodeShared', 'game/wedding/shared', { x: 4, y: 76 }),
    person('nodeLover', { x: -104, y: -40 }),
    person('nodeRole', { x: 104, y: -40 }),
    thing('nodeFrame', 'game/wedding/frame', { x: 0, y: -10 }),
    group('nodeZhuChi', area({}, [picture('game/wedding/photographer', { x: 46, y: -150 })]), { x: -372, y: 4 }),
    group('nodePaizhao', area({}, [picture('game/wedding/flash', { x: 0, y: 0 })]), { x: -240, y: -116, hidden: true }),
  ],
  [
    sign('buttonNear', '靠近一点', { x: 0, y: -240 }),
    // Hidden: the photographer takes the picture herself.
    plainButton('buttonTakePhoto', '拍照', { x: 0, y: -240, hidden: true }),
  ],
);
