import { registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { Question } from '../common/Question.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';

declare module '../../core/registry.ts' {
  interface Views {
    ExclusiveArtifactRecover: typeof ExclusiveArtifactRecover;
  }
}

/** Resets a hero's exclusive artifact before his rebirth; for now it says that this isn't open. */
export class ExclusiveArtifactRecover extends Question {
  constructor(_hero?: HeroInfo) {
    super('Bounty/BountyTip', { text: T.WEIKAIQI });
  }
}
registerView('ExclusiveArtifactRecover', ExclusiveArtifactRecover);
