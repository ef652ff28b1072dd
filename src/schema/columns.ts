// Forms of text that columns of several tables share.
const numbers = (text: string) => text.split(':').map(Number);

/** How many fragments the whole thing takes (`compound`); 0 if they make nothing. */
export function fragmentsNeeded(compound: string): number {
  return numbers(compound)[3] || 0;
}

/** The count at which a task is done (`conditionNum` and the like, "condition:target"). */
export function taskTarget(condition: string): number {
  return numbers(condition)[1] ?? 999;
}

/** What belongs to the last step that a level or star has reached (`starSkill` and the like, "level:value#level:value"). */
export function stepReached(steps: string, level: number): number | undefined {
  const reached = steps
    .split('#')
    .map(numbers)
    .filter((step) => step.length > 1 && step[0]! <= level);
  return reached.at(-1)?.[1];
}
