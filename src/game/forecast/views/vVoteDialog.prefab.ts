import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '投票', width: 420, closable: false }, [
  text('labelInfo', 'body', { width: 360, textAlign: 'center' }),
  row([plainButton('buttonCancel', '取消'), mainButton('buttonConfirm', '确定')], { gap: 16 }),
]);
