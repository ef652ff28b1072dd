import type { Views } from '../../core/registry.ts';
import type { BaseSmallPanel } from './BaseSmallPanel.ts';
import type { BaseView } from './BaseView.ts';

/** A pop-up gets its data when it is made, a full view when it opens. */
type Opening<Class> = Class extends new (
  ...args: infer Args
) => infer View
  ? View | (View extends BaseSmallPanel ? Args[0] : View extends BaseView ? View['data'] : never)
  : never;

/**
 * For an area's `samples.ts`: what `test/everyView.test.ts` opens its views with, once the veteran has logged in. A
 * sample may prepare the services first, and gives the view itself where that takes several arguments. A view that
 * opens without data needs none.
 */
export type Samples = { [Name in keyof Views]?: () => Opening<Views[Name]> };
