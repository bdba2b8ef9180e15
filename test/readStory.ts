import type { Play } from '@/headless';
import { onNoScreen, Townsman } from './Townsman';

/** Listens to a story or reads a chat to its end, and always takes the first answer. */
export const readStory = (play: Play, dialog?: string): Promise<void> => new Townsman(onNoScreen(play)).readStory(dialog);
/** Takes the call that comes, and talks to its end. */
export const answerCall = (play: Play): Promise<void> => new Townsman(onNoScreen(play)).answerCall();
