/*
 * Gives the shared cost paper its wording for a new shop.
 */
import { costPaper } from './costPaper';

export default costPaper('提示', '修 建', { who: 'xiaosheng', says: '就这儿？我已经看见排队的人了！' });
