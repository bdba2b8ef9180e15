/*
 * Gives the shared cost paper its wording for an upgrade.
 */
import { costPaper } from './costPaper';

export default costPaper('升级', '升 级', { who: 'xiaosheng', says: '再盖一层！楼上风大，客人站得直！' });
