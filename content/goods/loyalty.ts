/** Hats that only the points shop sells. */
export const [POINT_CAP, SITE_HAT, TOP_HAT, CROWN] = [112003010, 112003020, 112003030, 112003040];
