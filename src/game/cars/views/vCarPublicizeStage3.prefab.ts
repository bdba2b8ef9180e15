/*
 * The shared showroom layout with one main button, `buttonGo`, added.
 */
import { mainButton } from '@/kit/words';
import { showroom } from '../publicity/showroomParts';

export default showroom([mainButton('buttonGo', '走，去看看', { width: 228, height: 56 })]);
