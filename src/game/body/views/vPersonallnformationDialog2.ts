import { PersonalInformation } from './PersonalInformation';

/** The sister. */
export class vPersonallnformationDialog2 extends PersonalInformation {}
