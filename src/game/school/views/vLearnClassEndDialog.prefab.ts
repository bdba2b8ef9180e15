import { windowDialog } from '@/kit/screens';
import { mainButton, noteLine, text } from '@/kit/words';

export default windowDialog({ title: '下课了', width: 460, keeper: { who: 'NPCGuDaVuz', at: 'classroom', says: '' }, closable: false, gap: 10 }, [
  text('labelName', 'name', { width: 400, textAlign: 'center', overflow: 'shrink' }),
  noteLine('答对', 'labelRightNum'),
  noteLine('奖金', 'labelReward'),
  noteLine('用时', 'labelUsedTime'),
  noteLine('这门课', 'labelProgress'),
  mainButton('buttonSure', '走吧', { width: 180, height: 58 }),
]);
