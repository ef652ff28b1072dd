import { guard } from '../../engine/report.ts';

/** Runs a hook of a view or a cell; its error stops nobody else. */
export function runHook(owner: object, hook: string, run: () => void): void {
  guard(`${owner.constructor.name}.${hook}`, run);
}

/** The argument of a view that takes `Data`; it may be left out where `Data` allows that. */
export type DataArgument<Data> = undefined extends Data ? [data?: Data] : [data: Data];
