/*
 * Sets up the drive through the town: it has the course built, gives the learner the car, puts a
 * nodding dog on the dashboard and hands the course items to the controller that judges them.
 * Practice and exam differ in the person beside the driver and in the sign.
 */
import type { PortraitFace } from '#art/people/portraits';
import { Node } from '@/engine/node';
import { CarBody } from '@/world/driving/CarBody';
import { NoddingDog } from '@/world/driving/NoddingDog';
import type { DrivingExam } from '../course/DrivingExam';
import { SchoolDrive } from '../course/SchoolDrive';
import { buildTown } from './buildTown';
import { DrivingTest3Controller } from './DrivingTest3Controller';

/** The examiner's remark for each face; for all other faces he says 嗯。 */
const grunts: Partial<Record<PortraitFace, string>> = { angry: '嗯？', happy: '嗯！' };

/** The drive of subject 3: a round through the town. */
export class RoadDrive extends SchoolDrive {
  protected override get beside(): string {
    return this.context.bSimulation ? 'NPCDrivingCoach' : 'Examiner';
  }
  protected buildCourse(root: Node): DrivingExam {
    // `car` is taken out; everything else is copied onto the controller, whose fields have the
    // same names.
    const { car, ...items } = buildTown(root, this.bSimple, this.context.bSimulation ? 'signSchool' : 'signExam');
    this.takeWheel(car, { near: 0.94, far: 0.86, abovePanel: -84 });
    this.nodeOnDash.addChild(new Node('dog')).addComponent(NoddingDog).body = car.node.getComponent(CarBody)!;
    return Object.assign(root.addComponent(DrivingTest3Controller), items);
  }
  /**
   * In the exam the words are dropped and only the face counts.
   */
  override sayBeside(words: string, face: PortraitFace = 'talk'): void {
    super.sayBeside(this.context.bSimulation ? words : (grunts[face] ?? '嗯。'), face);
  }
}
