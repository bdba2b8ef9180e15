import { costPaper } from './costPaper';

export default costPaper('拆除', '拆 除', { who: 'xiaolan', says: '拆之前，先把钱匣子倒了。' }, 'danger');
