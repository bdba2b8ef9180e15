import { thoughts } from '../scenes/thoughts';

export default thoughts('game/memory/cabin', 'nodeQiyue');
