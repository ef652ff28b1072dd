/*
 * Shows the board on which the player places children beside heroes, and the list from which he
 * picks one for a position. A tap on a position opens the list, and a choice there changes the
 * draft in the service. ZINV_CHENAGE_BATTLE then closes the list and redraws the board. Nothing
 * reaches the server until the player saves, and ZINV_GOBATTLE closes the board after that.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { ask } from '../../common/Question.ts';
import { whenKnown } from '../../common/whenKnown.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { getFormationById } from '../../lineup/formations.ts';
import type { ChildOffer } from './ZiNvLineup.ts';

/** The nine positions as the grid shows them: the front row is on the right. */
const DISPLAY_ORDER = [7, 4, 1, 8, 5, 2, 9, 6, 3];

const children = () => getInstance('ZiNvService');

class ZiNvSelectList extends sceneItem('ZiNv/ZiNvSelectList')<ChildOffer & { nowPos: number }> {
  override dataChange({ ziNv, pos, nowPos }: this['data']): void {
    // A child without a position has `pos` 0, so no hero is named for it.
    const [hero, talent] = [pos ? children().getPositionHero(pos) : undefined, ziNv.talentData().at(-1)];
    const isHere = pos === nowPos;
    this.x_icon.skin = ziNv.icon;
    this.x_name.text = ziNv.name;
    this.x_name.color = Contents.nameColour(ziNv.quality);
    this.x_hero.text = hero ? T.ZINV_BESIDE + hero.getName() : '';
    this.x_talent.text = `${T.ZINV2}：${talent ? extractText(talent.intro) : T.ZINV_NO_TALENT}`;
    // For position 5: the child standing there can be taken off, one at position 1 can be swapped
    // in, and one with 0 can be deployed.
    this.x_btn.label = isHere ? T.XIEXIA : pos ? T.GENGHUAN : T.ZINV_DEPLOY;
    paintButton(this.x_btn, isHere ? 'red' : 'yellow');
    onTap(this.x_btn, () => children().upBattle(nowPos, isHere ? 0 : ziNv.children_id));
  }
}

/** The children that could take a position. */
export class ZiNvSelectUi extends smallPanel('ZiNv/ZiNvSelect')<number> {
  override initData(nowPos: number): void {
    // The rows know nothing of their panel, so each offer takes `nowPos` along.
    const offers = children().getAllZiNvCanBattleArr(nowPos);
    EuiUtil.setListData(
      this.x_list,
      ZiNvSelectList,
      offers.map((it) => ({ ...it, nowPos })),
    );
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZINV_CHENAGE_BATTLE);
  }
  override recvMsg(): void {
    // The only message heard here is that of a changed draft, so the choice is made and the list
    // closes.
    this.cost();
  }
}
registerView('ZiNvSelectUi', ZiNvSelectUi);

/** A position: its hero, and the child beside him. */
class ZiNvHeroItem extends sceneItem('ZiNv/ZiNvHeroItem')<number> {
  override dataChange(position: number): void {
    // Undefined means that the formation doesn't open this position; 0 means open but empty.
    const childId = children().getShowBattle().get(position);
    const [hero, child] = [children().getPositionHero(position), children().getZiNvById(childId ?? 0)];
    this.x_open.visible = childId !== undefined;
    this.x_heroIcon.visible = hero !== undefined;
    if (hero) this.x_heroIcon.skin = HeroConfig.getIcon(hero.heroId, -1, hero.heroStar);
    this.x_heroName.text = hero?.getName() ?? T.ZINV_NO_HERO;
    this.x_icon.skin = child?.icon ?? 'PublicImage/img_big_add.png';
    this.x_name.text = child?.name ?? '';
    this.x_name.color = Contents.nameColour(child?.quality ?? 0);
    onTap(this.x_ground, () => getInstance('ViewControl').addSmallPanel(makeView('ZiNvSelectUi', position)));
  }
}

/** The children's line-up. */
export class ZiNvBattleUi extends smallPanel('ZiNv/ZiNvBattle') {
  override initData(): void {
    // Until the line-up has come, #show doesn't run and the buttons have no handlers, so an
    // unknown line-up can't be saved.
    whenKnown(
      this,
      () => children().lineup,
      () => this.#show(),
    );
  }
  #show(): void {
    this.x_formation.text = getFormationById(children().formId)?.name ?? '';
    this.x_saveRed.visible = !children().isSave;
    EuiUtil.setListData(this.x_list, ZiNvHeroItem, DISPLAY_ORDER);
    onTap(this.x_oneKeyBtn, () => children().oneKeyChange());
    onTap(this.x_saveBtn, () => children().goBattle());
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZINV_CHENAGE_BATTLE);
    this.addMessage(MsgCMD.ZINV_GOBATTLE);
  }
  override recvMsg(...[cmd]: Received): void {
    // The service drops the draft before it sends this message, so closing asks no question here.
    if (cmd === MsgCMD.ZINV_GOBATTLE) this.cost();
    else this.#show();
  }
  override cost(): void {
    // The panel closes first and the question comes after it. The draft lives in the service, so
    // it can still be saved then; closing the question discards it.
    super.cost();
    if (children().isSave) return;
    ask({ text: T.ZINV_UNSAVED, yes: () => children().goBattle(), closed: () => children().discardDraft() });
  }
}
registerView('ZiNvBattleUi', ZiNvBattleUi);
