import { headCard } from './handParts';

export default headCard;
