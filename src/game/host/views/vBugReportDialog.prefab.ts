/*
 * Lays out the report form: a title of at most 40, a description of at most 1000, and the day's
 * remaining count beside the send button.
 */
import { input } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { mainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '问题反馈', width: 540, gap: 12 }, [
  input('editboxTitle', { width: 480, hint: '一句话：出了什么问题', most: 40 }),
  input('editboxDesc', { width: 480, height: 150, hint: '当时在做什么，看到了什么', most: 1000, multiline: true }),
  say('当前存档会一起发给开发人员，用来查找问题。', 'note'),
  row([text('labelTodayLeftCount', 'label'), mainButton('button2', '发送', { width: 150 })], { width: 480, spread: true }),
]);
