import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { card, mainButton, say, text } from '@/kit/words';

/** The damage in a fight against a boss, and the most so far. */
export default windowDialog({ title: '跟首领吵完了', width: 640, closable: false, gap: 14 }, [
  meeting('boss', { who: '', says: '', at: 'arcade' }, { width: 600, height: 270 }, [
    card([say('说动了他', 'label'), text('labelDamage', 'bigNumber', { size: 44, lineHeight: 48 }), text('labelBest', 'note')], {
      gap: 2,
      padding: { left: 26, right: 26, top: 8, bottom: 10 },
    }),
  ]),
  mainButton('buttonOk', '下回再来', { width: 180, height: 54 }),
]);
