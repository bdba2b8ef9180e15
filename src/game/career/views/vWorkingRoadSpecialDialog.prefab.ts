/*
 * Sets the dream on the street of the road.
 */
import { dreamStage } from '../dreamStage';

export default dreamStage('game/careerRoad/street');
