/*
 * One white line in the middle of the screen, readable because the dialog's shadow is fully
 * opaque.
 */
import { area, say } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [say('眼前一黑……', 'story', { color: 0xffffff, x: 0, y: 0 })]);
