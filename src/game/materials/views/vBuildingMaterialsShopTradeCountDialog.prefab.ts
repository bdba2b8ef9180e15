import { countDialog } from '../countDialog';

export default countDialog('批发', '装车');
