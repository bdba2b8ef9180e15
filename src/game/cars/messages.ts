/*
 * Tells the compiler what each message about cars and driving courses carries, by extending the
 * `Messages` interface of `MsgHandler`. It holds types only and does nothing at run time.
 */
import type { CourseItem } from './course/CourseItem';
import type { CarMove } from './own/ComCarController';
import type { DrivingTest3CrossRoad, DrivingTest3Sidewalk } from './road/SpeedItem';

/** Manoeuvres of the driving courses. The names of all messages about a manoeuvre begin with these. */
export type Manoeuvre = `MSG_${
  | 'SIDE_PARKING'
  | 'REVERSE_WAREHOUSING'
  | 'RIGHT_ANGLE_TURN'
  | 'SCURVE'
  | 'TEST2_END'
  | 'BUS_STOP_DECELERATION'
  | 'SCHOOL_DECELERATION'
  | 'SIDEWALK_DECELERATION'
  | 'CROSS_ROAD'
  | 'TURN_AROUND'
  | 'CHANGE_LANE'
  | 'OVER_TAKE'
  | 'STRAIGHT'
  | 'END'}`;
type Judged = { bRight: boolean };
/**
 * Builds names from a manoeuvre and an ending: `MSG_SCURVE_IN` carries the course item,
 * `MSG_SCURVE_STAY` a verdict, and `MSG_SCURVE_OUT` nothing.
 */
type Course = Record<`${Manoeuvre}_IN`, CourseItem> &
  Record<`${Manoeuvre}_${'STAY' | 'TURN_LIGHT'}`, Judged> &
  Record<`${Manoeuvre}_FINISHED`, Judged | undefined> &
  Record<`${Manoeuvre}_${'FAIL' | 'OUT'}`, undefined>;

type StickIndex = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages extends Course {
    MSG_CAR_ADD_TANK: undefined;
    MSG_CAR_AUTO_GO: undefined;
    MSG_CAR_CALL: { carId: number };
    MSG_CAR_END: undefined;
    MSG_CAR_GETOFF: undefined;
    MSG_CAR_INTO: undefined;
    MSG_CAR_MOVE: CarMove;
    MSG_CAR_NO_TANK: undefined;
    /**
     * Narrows the type inherited from `Course`, which compiles only while the crossing is
     * assignable to `CourseItem`.
     */
    MSG_CROSS_ROAD_IN: DrivingTest3CrossRoad;
    MSG_DISASSEMBLE_CAR_SUCCESS: undefined;
    MSG_DRIVING_TEST2_CRIMPING: undefined;
    MSG_DRIVING_TEST3_CRIMPING: undefined;
    MSG_HIT_BUILDING: undefined;
    MSG_HIT_OBSTACLE: undefined;
    MSG_HIT_THE_BRAKES_FAIL: undefined;
    /**
     * Listed by hand, because the pattern would give `MSG_RIGHT_ANGLE_TURN_TURN_LIGHT` and has no
     * left turn.
     */
    MSG_LEFT_ANGLE_TURN_LIGHT: Judged;
    MSG_RIGHT_ANGLE_TURN_LIGHT: Judged;
    MSG_SIDEWALK_DECELERATION_IN: DrivingTest3Sidewalk;
    MSG_SPEED_OVER: undefined;
    MSG_STOP_CAR_ROCKER: StickIndex;
  }
}
