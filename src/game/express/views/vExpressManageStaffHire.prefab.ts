/*
 * Lays out an applicant's card, with head, name, description and a hire button whose label can be
 * rewritten.
 */
import { card, image, okButton, text } from '@/kit/words';

export default card(
  [
    image('spriteHead', 92),
    text('labelName', 'label', { width: 140, textAlign: 'center' }),
    text('labelDesc', 'note', { width: 140, textAlign: 'center' }),
    okButton('buttonHire', '招聘', { width: 140, label: 'labelHire', size: 18 }),
  ],
  { width: 160, height: 270, gap: 8, padding: 10, justify: 'center' },
);
