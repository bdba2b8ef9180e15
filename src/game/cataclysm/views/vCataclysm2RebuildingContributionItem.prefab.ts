import { contributionCell } from '../rebuilding/contributionScreen';

export default contributionCell;
