import type { MoodName } from '../gen/face';

/** Faces for talks. All others belong to motions. */
export const portraitFaces = ['smile', 'happy', 'sad', 'talk', 'wow', 'angry', 'shy', 'cry', 'tired'] as const satisfies readonly MoodName[];
export type PortraitFace = (typeof portraitFaces)[number];
