import { person, sign, stage } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'game/abroad/ward', place: '永兴医院', icon: 'hospital', task: '和七月父亲聊聊吧' },
  [person('nodeFa', { x: 308, y: -46 }), person('nodeRole', { x: -480, y: -116 })],
  [sign('buttonPao', '交 谈', { x: 190, y: 70 })],
);
