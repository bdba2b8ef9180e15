import { achievementRow } from '../pieces/achievementRow';

export default achievementRow();
