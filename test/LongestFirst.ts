import { readFileSync } from 'node:fs';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** A test that asks for patience does so in milliseconds: `120_000`. */
const needsPatience = ({ moduleId }: TestSpecification): boolean => /\b\d{2,3}_000\b/.test(readFileSync(moduleId, 'utf8'));

/** Begins with the files that take longest, so that no core waits for the last one. In a fresh copy only their patience tells which those are. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    return [...sorted.filter(needsPatience), ...sorted.filter((file) => !needsPatience(file))];
  }
}
