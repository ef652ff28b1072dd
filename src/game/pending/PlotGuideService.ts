import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PlotGuideService: PlotGuideService;
  }
}

/** The story that leads through the first hours. */
export class PlotGuideService {
  /** An event of a kind has happened; -1 ends the current one. */
  changeTrigger(_type: number, _isRush = false): void {}
}
register('PlotGuideService', PlotGuideService);
