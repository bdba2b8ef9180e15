import type { MoodName } from '../gen/face';

/** With these one can talk; the others belong to what somebody does. */
export const portraitFaces = ['smile', 'happy', 'sad', 'talk', 'wow', 'angry', 'shy', 'cry', 'tired'] as const satisfies readonly MoodName[];
export type PortraitFace = (typeof portraitFaces)[number];
