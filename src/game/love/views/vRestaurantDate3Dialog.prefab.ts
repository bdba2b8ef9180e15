import { tableForTwo } from '../table/dinnerTable';

export default tableForTwo('老街夜市', 'market');
