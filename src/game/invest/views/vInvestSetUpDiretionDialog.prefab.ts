import { windowDialog } from '@/kit/screens';
import { directionPage } from '../pages';

export default windowDialog(
  { title: '永兴妙妙屋', width: 760, keeper: { who: 'NPCBeggar', face: 'happy', says: '开店？想好卖什么，再想卖给谁。' } },
  [directionPage],
);
