import { accounts } from './accounts';
import { awake } from './awake';
import type { Course } from './course';
import { hands } from './hands';
import { neighbours } from './neighbours';
import { streets } from './streets';
import { typing } from './typing';

/** The courses, in the order of 雨烟's flyer. Saves know a course by its place in this list. */
export const courses: readonly Course[] = [awake, accounts, typing, streets, neighbours, hands];
