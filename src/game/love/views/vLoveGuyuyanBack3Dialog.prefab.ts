/*
 * Builds a bare roadside where the player starts at the left.
 */
import { person, stage } from '@/world/playlet/playletStage';

export default stage({ ground: 'game/journey/edgeOfTheRoad' }, [person('nodeRole', { x: -560, y: -70 })]);
