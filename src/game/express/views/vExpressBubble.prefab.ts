import type { Label } from '@/engine/label';
import { type Piece, piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { text } from '@/kit/words';

export default piece(() => speech(text('labelText', 'title'))) as Piece<{ labelText: Label }>;
