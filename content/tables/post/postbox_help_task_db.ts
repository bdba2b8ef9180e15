/*
 * Numbers the `windows` from 1 in list order, so reordering them changes their ids.
 */
import { windows } from '#content/town/helpGroups';
import { rows } from '@/cfg';

export default rows(
  'postbox_help_task_db',
  'common',
  windows.map(([adCount, helpCount], i) => ({ id: i + 1, adCount, helpCount })),
);
