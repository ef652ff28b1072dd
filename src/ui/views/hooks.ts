import { guard } from '../../engine/report.ts';

/** Runs a hook of a view or a cell. An error in it is reported and doesn't stop the caller. */
export function runHook(owner: object, hook: string, run: () => void): void {
  guard(`${owner.constructor.name}.${hook}`, run);
}

/** The argument of a view that takes `Data`; it may be left out where `Data` allows that. */
export type DataArgument<Data> = undefined extends Data ? [data?: Data] : [data: Data];
