/*
 * One dark sheet, 4000 by 2400, whose opacity the dialog animates.
 */
import { color } from '@/kit/style';
import { area, flat, group } from '@/kit/words';

export default area({}, [group('nodeDark', flat(color.shade, { width: 4000, height: 2400 }))]);
