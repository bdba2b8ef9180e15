import { countDialog } from '@/kit/countDialog';

export default countDialog('批发', '装车');
