import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { WorkLesson } from '@/world/work/workLesson';

export class vGameMoveBrickGuideDialog extends WorkLesson {
  protected readonly pictures = GAME_ROLE_DIF_RES_DB_ID.kvGameMoveBrickGuideDialog_explain;
}
