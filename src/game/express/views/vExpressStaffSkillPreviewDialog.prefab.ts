import type { Label } from '@/engine/label';
import { windowDialog } from '@/kit/screens';
import { text } from '@/kit/words';
import { skillCards } from './skillCards';

export default windowDialog({ title: '能学什么', keeper: { who: 'ExpressChief', says: '学着哪样，看缘分。' }, width: 460, gap: 12 }, [
  text('labelHint', 'label'),
  skillCards<{ [K in `labelRatio${1 | 2 | 3}`]: Label }>((n) => text(`labelRatio${n}`, 'label')),
]);
