import { lastCard } from '../scenes/lastCard';

export default lastCard;
