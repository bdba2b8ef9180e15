import { countDialog } from '@/kit/countDialog';

export default countDialog('收下它', { who: 'Director', says: '这是你攒下的，腰挺直了拿。' }, '换', { count: '要几个', total: '一共' }, 'cyclone');
