/*
 * Puts the drive on the practice ground together: the yard with its car and course items, the exam
 * that judges them, the dots ahead of the wheels, and the glass of tea on the dashboard. Once the
 * resources are loaded, it starts the guide to the panel for a player who has not completed it.
 */
import { GUIDE } from '@/cfgIds';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { CarBody } from '@/world/driving/CarBody';
import { Tea } from '@/world/driving/Tea';
import { game } from '@/zvframework/game';
import type { DrivingExam } from '../course/DrivingExam';
import { SchoolDrive } from '../course/SchoolDrive';
import { buildYard } from './buildYard';
import { DrivingTest2Controller } from './DrivingTest2Controller';
import { WheelTracks } from './WheelTracks';

/** Words of the coach when his tea is spilt. */
const spilt = ['茶！……没事，你开你的。', '刹车是踩的，不是跺的。茶知道。', '杯子里还有。给我留一口。'];

/** The drive of subject 2 on the practice ground, with the coach's glass of tea on the dashboard. */
export class YardDrive extends SchoolDrive {
  protected buildCourse(root: Node): DrivingExam {
    const { car, ...items } = buildYard(root, this.bSimple);
    this.takeWheel(car);
    // The items are copied by name onto the fields of the controller, so a key renamed in
    // buildYard alone would leave a field there empty.
    const rules = Object.assign(root.addComponent(DrivingTest2Controller), items);
    const { rightAngleTest, sideParkingTest, reverseWareHouseTest, SCurveTest, endTest } = items;
    const courses = [rightAngleTest, sideParkingTest, reverseWareHouseTest, SCurveTest, endTest];
    // WheelTracks colours these nodes, so it gets just the lines that the five items check, not
    // the lines painted for looks.
    Object.assign(car.node.parent!.addComponent(WheelTracks), { car, lines: courses.flatMap((item) => item.checkColliders.map(({ node }) => node)) });
    const glass = new Node('tea');
    rules.tea = Object.assign(glass.addComponent(Tea), { body: car.node.getComponent(CarBody)! });
    let spills = 0;
    // The count lives as long as this course, and the fourth spill brings the first sentence
    // again.
    rules.tea.fOnSpill = () => this.sayBeside(spilt[spills++ % spilt.length]!, 'wow');
    this.nodeOnDash.addChild(glass);
    this.nodeOnDash.addChild(picture('game/driving/note')).setPosition(46, -44);
    return rules;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (!game.mgrGuide.isGuideCompleted(GUIDE.drivingPanel)) this.explainPanel();
  }
  private explainPanel(): void {
    const parts = {
      nodeSafetyBelt: this.buttonSafetyBelt.node,
      nodeLeftLight: this.buttonTurnLeftSignal.node,
      nodeRightLight: this.buttonTurnRightSignal.node,
      nodeSteerWheel: this.nodeSteeringWheel,
      nodeBrakePedal: this.nodeBrakePedal,
      nodeAcceleatePedal: this.nodeAcceleratorPedal,
      nodeGear: this.nodeGear,
      nodeSpeedHour: this.nodeSpeed,
    };
    // The keys become part of the registered names, as in driveTest2.nodeGear, so renaming a key
    // changes the name by which the guide knows the node. All are registered before the guide
    // starts.
    for (const [name, node] of Object.entries(parts)) game.mgrGuide.registerGuideNode(`driveTest2.${name}`, node);
    game.mgrGuide.startGuide(GUIDE.drivingPanel, 0);
  }
}
