import { countDialog } from '@/kit/countDialog';

export default countDialog('零买', { who: 'p10', says: '一份也卖，一块也是砖。', at: 'warehouse' }, '搬走');
