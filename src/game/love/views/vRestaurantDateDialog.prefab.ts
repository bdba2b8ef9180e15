import { tableForTwo } from '../table/dinnerTable';

export default tableForTwo('一锅永兴', 'china');
