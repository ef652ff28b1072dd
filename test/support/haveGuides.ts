import { vi } from 'vitest';
import { PlotGuideService } from '../../src/game/guide/PlotGuideService.ts';
import type { Row } from '../../src/schema/types.ts';

/** The design tables have only these rows for the guide, also for a page that is loaded anew. */
export function haveGuides(...rows: Partial<Row<'triggerEventConfig'>>[]): void {
  vi.spyOn(PlotGuideService.prototype, 'getConfig').mockImplementation(
    (type, param) => rows.find((it) => it.triggerType === type && it.triggerParam === param) as never,
  );
}
