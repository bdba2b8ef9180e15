/*
 * Puts an empty node for the pieces over a small board picture.
 */
import { area, image, spot } from '@/kit/words';

export default area({ width: 98, height: 108 }, [
  image('bg', { width: 98, height: 108 }, { path: 'game/chessClub/small', x: 0, y: 0 }),
  spot('nodePieces', { x: 0, y: 0 }),
]);
