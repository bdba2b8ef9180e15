import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { bubble, mainButton, noteLine, text } from '@/kit/words';

export default windowDialog({ title: '下课了', width: 460, keeper: { who: 'NPCGuDaVuz', at: 'classroom', says: '' }, closable: false, gap: 10 }, [
  text('labelName', 'name', { width: 400, textAlign: 'center', overflow: 'shrink' }),
  bubble('chalk', [text('labelKeeps', 'name', { color: color.white, size: 28, lineHeight: 34 })], {
    padding: { left: 30, right: 30, top: 10, bottom: 12 },
  }),
  noteLine('答对', 'labelRightNum'),
  noteLine('奖金', 'labelReward'),
  noteLine('用时', 'labelUsedTime'),
  noteLine('这门课', 'labelProgress'),
  mainButton('buttonSure', '走吧', { width: 180, height: 58 }),
]);
