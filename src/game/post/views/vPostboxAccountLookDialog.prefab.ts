import { digitCells } from '@/kit/codePad';
import { windowDialog } from '@/kit/screens';
import { column, mainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '我的邮编', width: 580, gap: 16, keeper: { who: 'role', says: '镇上的信，认这个号。' } }, [
  row(
    [column([say('片区', 'note'), digitCells('nodeSeason', 3)], { gap: 4 }), column([say('信箱', 'note'), digitCells('nodeRanks', 6)], { gap: 4 })],
    { gap: 24 },
  ),
  mainButton('buttonCopy', '复制', { width: 200, height: 56, icon: 'clipboard', label: 'labelCopy' }),
]);
