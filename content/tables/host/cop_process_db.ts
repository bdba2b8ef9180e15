/*
 * Describes how three settings that pack several values into one text are split at "|" into named
 * fields. The names number 2, 7 and 11, as many as the values in the defaults of `cop_db`, and
 * count from 1.
 */
import { rows } from '@/cfg';

export default rows('cop_process_db', 'common', [
  { id: 'subscribes', splitChar: '|', outputFieldNames: ['subscribe1', 'subscribe2'] },
  { id: 'gridAdRadios', splitChar: '|', outputFieldNames: Array.from({ length: 7 }, (_, i) => `gridAdRadio${i + 1}`) },
  {
    id: 'b_native_banner_button_switchs',
    splitChar: '|',
    outputFieldNames: Array.from({ length: 11 }, (_, i) => `b_native_banner_button_show${i + 1}`),
  },
]);
