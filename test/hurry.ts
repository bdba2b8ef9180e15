import type { Play } from '@/headless';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import type { ViewContext } from '@/zvframework/view/ViewBase';
import type { ViewName } from '@/zvframework/view/view';

/** Makes stories, loading screens, rides and dinners end at once, so that a test needn't wait for them. */
export function hurry({ mgrDirector, mgrStory }: Play['game']): void {
  const { playStory } = mgrStory;
  mgrStory.playStory = (story, content, options, told, npcId) => {
    if (options?.length) return playStory(story, content, options, told, npcId);
    told?.(1);
    return null;
  };
  const open = mgrDirector.openDialog;
  const openDialog = (name: string, { fOnLoadFinished, fOnDialogClose, ...given }: DialogContext & ViewContext = {}) => {
    fOnLoadFinished?.();
    if (/^v(Bycle|RestaurantDate\d?)Dialog$/.test(name)) fOnDialogClose?.();
    return open(name as ViewName, given as never);
  };
  Object.assign(mgrDirector, { openDialog });
}
