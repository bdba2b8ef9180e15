import { contributionScreen } from '../rebuilding/contributionScreen';

export default contributionScreen('温饱捐款', '种子、棉花、锅。锅要大的。');
