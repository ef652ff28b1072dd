import type { Views } from '../../core/registry.ts';
import type { BaseSmallPanel } from './BaseSmallPanel.ts';
import type { BaseView } from './BaseView.ts';

/** The data of a view, or the view itself. A pop-up gets its data when it is made, a full view when it opens. */
type Opening<Class> = Class extends new (
  ...args: infer Args
) => infer View
  ? View | (View extends BaseSmallPanel ? Args[0] : View extends BaseView ? View['data'] : never)
  : never;

/**
 * For an area's `samples.ts`: the data with which `test/everyView.test.ts` opens the area's views, after a login as the
 * veteran. A sample may prepare services first. If a view's constructor takes several arguments, the sample gives the
 * view itself. A view that opens without data needs no sample.
 */
export type Samples = { [Name in keyof Views]?: () => Opening<Views[Name]> };
