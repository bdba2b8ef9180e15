import { windowDialog } from '@/kit/screens';
import { blueButton, card, column, icon, mainButton, row, say, text } from '@/kit/words';

const record = (place: 'Cloud' | 'Local', title: string, which: string) =>
  card(
    [
      row([icon(which, 34), say(title, 'name')]),
      row([say('存档一'), text(`labelDay${place}1`, 'number', { width: 90 })]),
      row([say('存档二'), text(`labelDay${place}2`, 'number', { width: 90 })]),
    ],
    { width: 250, padding: 18, gap: 10 },
  );

export default windowDialog({ title: '选择存档', width: 580, closable: false, gap: 16 }, [
  say('云端和这里各有一份存档，留下哪一份？', 'body'),
  row(
    [
      column([record('Cloud', '云存档', 'cloud'), mainButton('buttonCloud', '用云存档', { width: 180 })], { gap: 12 }),
      column([record('Local', '本地存档', 'house'), blueButton('buttonLocal', '用本地存档', { width: 180 })], { gap: 12 }),
    ],
    { gap: 16 },
  ),
]);
