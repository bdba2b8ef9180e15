import { countDialog } from '@/kit/countDialog';

export default countDialog('买打工券', '买下');
