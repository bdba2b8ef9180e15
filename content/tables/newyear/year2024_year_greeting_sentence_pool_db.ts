import { neighbours, townsfolk } from '#content/goods/newyear/voices';
import { people } from '#content/town/people';
import { rows } from '@/cfg';

// Greetings for everybody, the player included.
const wishes = [
  '新年好！今年也请多关照。',
  '新年快乐！祝你顿顿热的。',
  '过年好！愿你的伞都用不上。',
  '祝你今年债往下走，个子往上长。',
  '祝你今年丢的东西都自己回来。',
  '新春快乐！愿你躺下就着。',
  '恭喜发财！发得慢一点也行。',
  '祝你身体好，胃口好，脾气也好。',
  '新年好！有空来坐，没空也来。',
  '愿你今年走路都是绿灯。',
  '祝你找零都是整的。',
  '新年快乐！早饭不用抢。',
  '岁岁平安！碗也平安。',
  '祝你今年的风都从背后吹。',
  '新年好！祝你说过的话都算数。',
  '万事如意！不如意的，我陪你骂。',
];
const OWN = 100;
const STREET = 200;

export default rows('year2024_year_greeting_sentence_pool_db', 'later', [
  ...wishes.map((content, i) => ({ id: 1 + i, content })),
  ...townsfolk.map(([, who, content], i) => ({ id: OWN + i, who, content })),
  ...neighbours.map(([content], i) => ({ id: STREET + i, who: people[i]!.uid, content })),
]);
