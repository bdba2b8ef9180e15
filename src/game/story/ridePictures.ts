import { isSistersLife } from '@/world/role/whoseLife';

const day = { land: 'scene/ride/land', town: 'scene/ride/town', van: 'scene/ride/van', inTown: 'scene/ride/van' } as const;
const night = { land: 'scene/ride/landNight', town: 'scene/ride/townNight', van: 'scene/ride/vanNight', inTown: 'scene/ride/vanInTown' } as const;

/** The pictures of the way into town: by night for the sister, who takes the last van of the day. */
export const ridePictures = () => (isSistersLife() ? night : day);
