/*
 * Two small windows for the hero activity: one to choose a hero, one to confirm that he replaces
 * the locked one. Neither sends a request. The first reports the choice by a message, the second
 * calls the `yes` that it was given, and both close themselves before they do so.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { RaceCustomizedChooseListBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';

interface Candidate {
  hero: HeroInfo;
  isLocked: boolean;
  isPicked: boolean;
  pick(): void;
}

class RaceCustomizedChooseList extends RaceCustomizedChooseListBaseItem<Candidate> {
  override dataChange({ hero, isLocked, isPicked, pick }: Candidate): void {
    // The name tells the faces apart: hero 102 gets `hero102`.
    Object.assign(this.x_face, { skin: hero.getIcon(false), name: `hero${hero.heroId}` });
    this.x_name.text = hero.getName();
    this.x_lock.visible = isLocked;
    this.x_select.visible = isPicked;
    onTap(this.x_face, pick);
  }
}

/** The heroes who can be locked in an activity. The button sends `RACECUSTOMIZE_CLANGE` with the chosen one. */
export class RaceCustomizedChoose extends smallPanel('RaceCustomized/RaceCustomizedChoose')<number> {
  override initData(): void {
    onTap(this.x_noBtn, () => this.cost());
    this.#show(0);
  }

  /**
   * Each pick runs this again: the list gets new entries with the mark moved, and the button a
   * handler that knows the new choice. With 0 nobody is picked, and the button asks for a choice.
   */
  #show(picked: number): void {
    const service = getInstance('RaceCustomizedService');
    const candidates = service.getCandidates(this.data).map((hero) => ({
      hero,
      isLocked: hero.heroId === service.getHeroId(this.data),
      isPicked: hero.heroId === picked,
      pick: () => this.#show(hero.heroId),
    }));
    this.x_list.setData(candidates, RaceCustomizedChooseList);
    onTap(this.x_okBtn, () => (picked ? this.#confirm(picked) : TipsControl.show(T.QINGXUANZEYINGXIONG)));
  }
  /**
   * Closes first, because the message may make the page open the window for a replacement.
   */
  #confirm(heroId: number): void {
    this.cost();
    Message.send(MsgCMD.RACECUSTOMIZE_CLANGE, heroId);
  }
}
registerView('RaceCustomizedChoose', RaceCustomizedChoose);

interface Replacement {
  from: number;
  to: number;
  /** How many replacements a run allows. */
  changes: number;
  yes(): void;
}

export class RaceCustomizedReplace extends smallPanel('RaceCustomized/RaceCustomizedReplace')<Replacement> {
  override initData({ from, to, changes, yes }: Replacement): void {
    this.x_text.text = fillIn(T.RACECUS_REPLACE, [changes]);
    for (const [heroId, head, name] of [
      [from, this.x_icon1, this.x_name1],
      [to, this.x_icon2, this.x_name2],
    ] as const) {
      const hero = getInstance('HeroService').getHeroDataById1(heroId);
      // The icon of the player's own hero is preferred; the config serves when he has no such
      // hero. The name comes from the config in either case.
      head.skin = hero?.getIcon(false) ?? HeroConfig.getIcon(heroId);
      name.text = HeroConfig.getByHeroId(heroId)?.name ?? '';
    }
    onTap(this.x_noBtn, () => this.cost());
    onTap(this.x_okBtn, () => {
      // Closes before `yes` runs, so the window is gone by the time the hero's lock is requested.
      this.cost();
      yes();
    });
  }
}
registerView('RaceCustomizedReplace', RaceCustomizedReplace);
