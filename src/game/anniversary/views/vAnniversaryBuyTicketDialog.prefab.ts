import { countDialog } from '@/kit/countDialog';

export default countDialog('买打工券', { who: 'Director', says: '差几张？别说是我卖你的。' }, '买下');
