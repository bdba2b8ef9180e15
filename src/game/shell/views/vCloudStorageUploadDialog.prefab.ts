import { windowDialog } from '@/kit/screens';
import { card, icon, mainButton, row, say, text } from '@/kit/words';

const slot = <const L extends string>(says: string, days: L) => row([say(says, 'note'), text(days, 'number')], { gap: 10 });

export default windowDialog({ title: '云存档', keeper: { who: 'NPCHotel', says: '我这儿也替你抄一份。' }, width: 460, gap: 14 }, [
  card([icon('cloud', 52), row([slot('存档一', 'labelDay1'), slot('存档二', 'labelDay2')], { gap: 28 })], { width: 400, gap: 10, padding: 14 }),
  say('换了设备也能从云端接着过日子。每天早上自动存一次，也可以现在就存。', 'body', { width: 400 }),
  mainButton('buttonUpload', '上传存档', { width: 190, height: 58 }),
]);
