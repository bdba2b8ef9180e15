// Data files and saves contain these values, so the values must not change.

/** Stages on the way to the driving licence. */
export const E_DRIVE_TEST_STATE = {
  UNREGISTED: 'UNREGISTED',
  TEST1: 'TEST1',
  TEST2: 'TEST2',
  TEST3: 'TEST3',
  TEST4: 'TEST4',
  PASSED: 'PASSED',
} as const;
export type DriveTestState = keyof typeof E_DRIVE_TEST_STATE;

/** The state of one subject of the licence. */
export const E_DRIVE_TEST_TEST_STATE = {
  /** Subject 1 only: a mock test has to be passed before the booking. */
  NEED_SIMULATION: 'NEED_SIMULATION',
  CAN_REGIST: 'CAN_REGIST',
  /** Booked, but the day of the test hasn't come. */
  CAN_NOT_TEST: 'CAN_NOT_TEST',
  CAN_TEST: 'CAN_TEST',
  PASS: 'PASS',
} as const;
export type DriveTestTestState = keyof typeof E_DRIVE_TEST_TEST_STATE;

export const SUBJECTS = [1, 2, 3, 4] as const;
export type Subject = (typeof SUBJECTS)[number];
/** The subject of each stage; none before the enrolment and after the last test. */
export const subjectOf: Partial<Record<DriveTestState, Subject>> = { TEST1: 1, TEST2: 2, TEST3: 3, TEST4: 4 };

/** Points out of 100 that pass a test. */
export const PASS_MARK = 90;
/** Game days between a booking and its test. */
export const WAITING_DAYS = 4;

export type DrivingRecord = {
  state: DriveTestState;
  /** Whether a fault was made in the test under way: it counts even if the page is closed. */
  bTestFaulted: boolean;
} & { [K in `test${Subject}State`]: DriveTestTestState } & {
  [K in `test${Subject}FailedCount` | `test${Subject}RegistedTime` | `lastTest${Subject}TestTime`]: number;
} & { [K in `bSendTest${Subject}TestTipMessage`]: boolean };

/** The record of a player who has never been to the driving school. */
export const freshRecord = (): DrivingRecord =>
  Object.assign(
    { state: E_DRIVE_TEST_STATE.UNREGISTED, bTestFaulted: false },
    ...SUBJECTS.map((n) => ({
      [`test${n}State`]: n === 1 ? E_DRIVE_TEST_TEST_STATE.NEED_SIMULATION : E_DRIVE_TEST_TEST_STATE.CAN_REGIST,
      [`test${n}FailedCount`]: 0,
      [`test${n}RegistedTime`]: 0,
      [`lastTest${n}TestTime`]: 0,
      [`bSendTest${n}TestTipMessage`]: false,
    })),
  );
