import { countDialog } from '@/kit/countDialog';

export default countDialog('零买', '搬走');
