import { input } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { blueButton, mainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '兑换码', width: 480, gap: 16 }, [
  say('输入兑换码，领一份小礼物。', 'body'),
  input('editboxInput', { width: 400, hint: '兑换码', most: 64 }),
  row([blueButton('buttonPaste', '粘贴', { width: 120 }), mainButton('buttonCdk', '兑换', { width: 150 })]),
]);
