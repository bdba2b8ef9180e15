import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { row, say, text } from '@/kit/words';

export default windowDialog({ title: '叮！', closable: false, width: 380, gap: 8 }, [
  row([text('labelRaceName', 'name'), say('的额头按了铃', 'title')], { gap: 6 }),
  row([say('他说：', 'title'), text('labelRaceAnswer', 'bigNumber', { size: 44, color: color.tomatoDark })], { gap: 6 }),
]);
