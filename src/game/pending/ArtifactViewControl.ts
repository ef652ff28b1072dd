/*
 * Registers a screen control that refuses each request to open; it takes no tip flag and gives the
 * player no message.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArtifactViewControl: ArtifactViewControl;
  }
}

/** The screen of a hero's relic. */
export class ArtifactViewControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('ArtifactViewControl', ArtifactViewControl);
