import { countDialog } from '../countDialog';

export default countDialog('零买', '搬走');
