import { vanishing } from '../scenes/vanishing';

export default vanishing;
