/*
 * Builds the room; 'nodeGuyuyan' must match `her` in the dialog class.
 */
import { thoughts } from '../scenes/thoughts';

export default thoughts('game/journey/emptyChair', 'nodeGuyuyan', 30);
