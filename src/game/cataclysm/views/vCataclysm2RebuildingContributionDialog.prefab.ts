import { contributionScreen } from '../rebuilding/contributionScreen';

export default contributionScreen('重建捐款', '一块钱也写上去，字一样大。');
