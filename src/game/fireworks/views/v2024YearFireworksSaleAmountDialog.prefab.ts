import { countDialog } from '@/kit/countDialog';

export default countDialog('买几支', '买 下', { count: '数量', total: '一共' }, 'red-knot');
