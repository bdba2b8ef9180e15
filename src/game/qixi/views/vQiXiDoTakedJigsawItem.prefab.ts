/*
 * Makes the offer of a missed piece a single button.
 */
import { okButton } from '@/kit/words';

export default okButton('buttonGet', '补领', { width: 124, height: 52, icon: 'clapper-board' });
