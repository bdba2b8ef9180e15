import { blueButton, spot } from '@/kit/words';
import { planWindow } from '../planWindow';

export default planWindow(
  { title: '你带来的本事', says: '你会什么？都用上！', height: 286 },
  [spot('nodeList', { width: 708, height: 170 })],
  [blueButton('buttonRefresh', '换一批', { width: 150, height: 52, icon: 'clapper-board' })],
);
