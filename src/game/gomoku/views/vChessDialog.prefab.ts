import { gobangScreen } from './gobangScreen';

export default gobangScreen('五子棋', 'table');
