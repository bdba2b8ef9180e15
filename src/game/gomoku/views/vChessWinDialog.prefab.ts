import { windowDialog } from '@/kit/screens';
import { card, group, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '这盘下完了', width: 460, closable: false, gap: 16, keeper: { who: 'NPCGoBangGenius', says: '' } }, [
  text('labelContent', 'body', { width: 380, textAlign: 'center' }),
  group(
    'nodeReward',
    card([image('spriteReward', 30), text('labelMoney', 'bigNumber')], { row: true, gap: 8, padding: { left: 20, right: 20, top: 8, bottom: 12 } }),
  ),
  mainButton('button2', '收好', { width: 180, label: 'labelBtn2' }),
]);
