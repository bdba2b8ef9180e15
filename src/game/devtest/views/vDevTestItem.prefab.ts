/*
 * Describes one button of the developers' page, with its label.
 */
import { blueButton } from '@/kit/words';

export default blueButton('buttonItem', '工具', { label: 'labelDesc', width: 230, size: 16 });
