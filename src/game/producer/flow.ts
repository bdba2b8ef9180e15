/** The stages of a project. The three numbers after an event stage stand for its waiting, its running and its end. */
export enum ProducerGameFlow {
  type = 10,
  theme = 20,
  talent = 30,
  hireInitial = 40,
  hireEvent = 50,
  devPlan = 60,
  devEvent = 70,
  testPlan = 80,
  testEvent = 90,
  onlinePlan = 100,
  onlineEvent = 110,
}
export enum ProducerEventType {
  /** An event that just happens. */
  simple = 1,
  /** An event that ends the project. */
  abort = 2,
  /** An event that asks the player. */
  select = 3,
}
/** The crafts of a studio. */
export const PERSON_TYPE = { programmer: 1, painter: 2, designer: 3 } as const;
export type PersonType = (typeof PERSON_TYPE)[keyof typeof PERSON_TYPE];

/** Event stages, by the numbers that tables and panels use. */
export enum STAGE {
  hire = 1,
  dev = 2,
  test = 3,
  online = 4,
}
/** Each event stage: its number in `ProducerGameFlow`, the field of a project with its events, and the word for it in names of methods. */
export const stages = {
  [STAGE.hire]: { flow: ProducerGameFlow.hireEvent, events: 'hireEvents', name: 'Hire' },
  [STAGE.dev]: { flow: ProducerGameFlow.devEvent, events: 'devEvents', name: 'Dev' },
  [STAGE.test]: { flow: ProducerGameFlow.testEvent, events: 'testEvents', name: 'Test' },
  [STAGE.online]: { flow: ProducerGameFlow.onlineEvent, events: 'onlineEvents', name: 'Online' },
} as const;
export const stageOf = (flow: number): STAGE | undefined =>
  ([STAGE.hire, STAGE.dev, STAGE.test, STAGE.online] as const).find((stage) => stages[stage].flow === flow);
