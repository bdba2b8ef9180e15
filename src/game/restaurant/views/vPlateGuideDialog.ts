import { WorkLesson } from '@/world/work/workLesson';

export class vPlateGuideDialog extends WorkLesson {
  protected readonly pictures = 'plateExplain';
}
