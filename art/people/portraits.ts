import type { MoodName } from '../gen/face';

/** Faces in portraits. All other faces occur only in motions. */
export const portraitFaces = ['smile', 'happy', 'sad', 'talk', 'wow', 'angry', 'shy', 'cry', 'tired'] as const satisfies readonly MoodName[];
export type PortraitFace = (typeof portraitFaces)[number];
