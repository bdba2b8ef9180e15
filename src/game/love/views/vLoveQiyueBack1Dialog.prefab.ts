import { person, sign, stage } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/abroad/ward', place: '永兴医院', icon: 'hospital', task: '和七月父亲聊聊吧' },
  [person('nodeFa', { x: 262, y: -46 }), person('nodeRole', { x: -140, y: -116 })],
  [sign('buttonPao', '交 谈', { x: 130, y: 0 })],
);
