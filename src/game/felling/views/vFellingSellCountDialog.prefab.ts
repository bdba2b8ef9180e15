import { countDialog } from '@/kit/countDialog';

export default countDialog('批量出售', '卖掉');
