import type { PortraitFace } from '#art/people/portraits';
import type { Node } from '@/engine/node';
import type { DrivingExam } from '../course/DrivingExam';
import { SchoolDrive } from '../course/SchoolDrive';
import { buildTown } from './buildTown';
import { DrivingTest3Controller } from './DrivingTest3Controller';

/** The examiner knows one word. */
const grunts: Partial<Record<PortraitFace, string>> = { angry: '嗯？', happy: '嗯！' };

/** A round through the town, which is touchingly in the way. */
export class RoadDrive extends SchoolDrive {
  protected override get beside(): string {
    return this.context.bSimulation ? 'NPCDrivingCoach' : 'Examiner';
  }
  protected buildCourse(root: Node): DrivingExam {
    const { ground, car, ...items } = buildTown(root, this.bSimple);
    this.follow(root, ground, car);
    return Object.assign(root.addComponent(DrivingTest3Controller), items);
  }
  override sayBeside(words: string, face: PortraitFace = 'talk'): void {
    super.sayBeside(this.context.bSimulation ? words : (grunts[face] ?? '嗯。'), face);
  }
}
