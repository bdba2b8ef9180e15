/*
 * Lays out the window for a project that ended early, with the boss in his office, an empty text
 * for the reason and one button to go on.
 */
import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { mainButton, text } from '@/kit/words';

export default windowDialog({ title: '项目夭折', red: true, width: 600, closable: false, gap: 14 }, [
  meeting('boss', { who: 'GameBoss', at: 'office', says: '……先别开灯。', face: 'cry' }, { width: 560, height: 190 }, []),
  text('labelDesc', 'body', { width: 540, textAlign: 'center' }),
  mainButton('buttonSure', '算账吧', { width: 200, height: 56 }),
]);
