import { thoughts } from '../scenes/thoughts';

export default thoughts('game/journey/edgeOfTheRoad', 'nodeGuyuyan');
