import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';
import type { ChannelActivity } from '../../../login/channel/SDKBTMEROLKVET.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BtnScript } from '../../../ui/BtnScript.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { Img } from '../../../ui/widgets/Img.ts';
import { Label } from '../../../ui/widgets/Label.ts';
import type { EntranceRow } from '../../activity/entrances.ts';
import { folding } from './folding.ts';

export type Column = EntranceRow[0];

const STEP = 88;
const SIZE = 86;
/** The toggle button, into which the icons of the city are folded away. */
const FOLDED = { x: 666, y: 78 } as const;
const FOLD_MS = 300;
/** Dispatch has a button of its own beside the icons of the idle map. */
const DISPATCH = 22;
const LIFETIME_PACKS = 'image/activity/activity_icon40.png';
const ANIMATION_GROUND = 'image/activity/activity_icon.png';

/** One icon beside the city or the idle map, out of the pool. */
export class ActivityNodeBtn extends Img {
  info: EntranceRow | undefined;
  sdkInfo: ChannelActivity | undefined;
  readonly redImg = new Img();
  /** Shows developers the number of the entrance. */
  testTxt: Label | undefined;
  #mc: FrameAnimation | undefined;
  #clock: Node | undefined;
  #column: Column = 1;
  #slot = 0;
  /** The icon's upper left corner while it is folded out. */
  #home = { x: 0, y: 0 };

  override objectInit(): void {
    super.objectInit();
    this.size(SIZE, SIZE);
    Object.assign(this, { pivotX: SIZE / 2, pivotY: SIZE / 2 });
    this.addComponent(new BtnScript());
    this.redImg.skin = 'PublicImage/img_redDot.png';
    this.redImg.size(26, 26).mouseEnabled = false;
  }
  override objectRecovery(): void {
    this.#clear();
    super.objectRecovery();
  }
  #clear(): void {
    this.info = undefined;
    this.sdkInfo = undefined;
    this.refreshMc(undefined);
    this.#clock?.destroy();
    this.#clock = undefined;
    this.redImg.removeSelf();
    this.testTxt?.removeSelf();
    this.removeSelf();
    this.visible = true;
  }

  refreshInfo(info: EntranceRow, slot: number, column: Column): void {
    this.#clear();
    this.info = info;
    const [, entrance, , firstActivity, icon] = info;
    this.name = `entrance${entrance}`;
    this.redImg.visible = getInstance('AllActivityService').red(entrance);
    const isAnimated = icon.includes('.json');
    this.skin = isAnimated ? ANIMATION_GROUND : icon;
    this.refreshMc(isAnimated ? icon : undefined);
    this.refreshPosition(column, slot);
    if (firstActivity === ActivityCMD.LIMIT_GIFT) this.#clock = getInstance('LimitGiftService').showMinTime(this);
    if (icon === LIFETIME_PACKS) this.#clock = getInstance('PublicGame2Fun').lifeLongShowMinTime(this);
  }
  /** Shows an activity of the channel, in the place after the icon `before`. */
  refreshSDKInfo(icon: string, activity: ChannelActivity, before: ActivityNodeBtn | undefined): void {
    this.#clear();
    this.sdkInfo = activity;
    this.skin = icon;
    this.visible = activity.isOpen();
    this.redImg.visible = false;
    if (before) this.refreshPosition(before.#column, before.#slot + 1);
    else this.refreshPosition(1, 1);
  }
  refreshMc(path: string | undefined): void {
    this.#mc?.destroy();
    this.#mc = undefined;
    if (!path) return;
    this.#mc = this.addChild(new FrameAnimation(path));
    this.#mc.mouseEnabled = false;
    this.#mc.play();
  }

  refreshPosition(column: Column, slot: number): void {
    this.#column = column;
    this.#slot = slot;
    const isCity = getInstance('ViewControl').viewType === CITY;
    this.#home = !isCity
      ? onMap(slot, this.getOpenNum())
      : column === 1
        ? inRows(slot)
        : { x: 620, y: 124 + STEP * slot };
    const isFolded = isCity && !folding.isShowActy;
    this.scale = isFolded ? 0 : 1;
    const { x, y } = isFolded ? FOLDED : this.#home;
    this.pos(x + this.pivotX, y + this.pivotY);
    this.refreshRedPosition();
  }
  /** How many buttons of the adventure stand before the icons of the idle map. */
  getOpenNum(): number {
    const clearance = getInstance('AdClearanceService').isShow();
    return Number(clearance) + Number(getInstance('OpenService').isCanOpen(DISPATCH, false));
  }
  refreshRedPosition(): void {
    const { x, y, pivotX, pivotY, scale, redImg, testTxt } = this;
    redImg.pos(x + (60 - pivotX) * scale, y - pivotY * scale);
    redImg.scale = scale;
    testTxt?.pos(redImg.x - 60, redImg.y + 80);
  }

  refreshRed(activityId: number, red: boolean): void {
    if (this.sdkInfo) this.visible = this.sdkInfo.isOpen();
    const entrance = this.info?.[1];
    const activities = getInstance('AllActivityService');
    if (entrance === undefined || !activities.activityIdIsInHome(activityId, entrance)) return;
    this.redImg.visible = red || activities.red(entrance);
  }

  lookAgain(): void {
    if (this.info) this.redImg.visible = getInstance('AllActivityService').red(this.info[1]);
  }

  /** Folds the icon away into the toggle (1) or out of it (2). */
  shouZhan(way: 1 | 2, done: () => void): void {
    const isOut = way === 2;
    const { x, y } = isOut ? this.#home : FOLDED;
    const goal = isOut ? { x: x + this.pivotX, y: y + this.pivotY, scale: 1 } : { x, y, scale: 0 };
    TweenManager.removeByTarget(this);
    TweenManager.get<ActivityNodeBtn>(this, { onChange: this.refreshRedPosition, onChangeObj: this })
      .to(goal, FOLD_MS)
      .call(done);
  }

  showActivityId(): void {
    const isShown = getInstance('ActivityControl').testActivityId && this.info !== undefined;
    if (!isShown) this.testTxt?.removeSelf();
    else if (this.parent) this.parent.addChild(this.getText()).text = String(this.info?.[1]);
    this.refreshRedPosition();
  }
  getText(): Label {
    this.testTxt ??= Object.assign(new Label(), {
      width: 80,
      align: 'center',
      color: '#00ff00',
      bgColor: '#000000',
      fontSize: 20,
    });
    return this.testTxt;
  }
}

/** Rows of seven below the top bar, from right to left. */
const inRows = (slot: number) => ({ x: 532 - STEP * (slot % 7), y: 124 + STEP * Math.floor(slot / 7) });
/** The first row of the idle map holds five icons after the adventure's own buttons, the others four. */
function onMap(slot: number, buttonsBefore: number) {
  const start = 620 - STEP * buttonsBefore;
  const place = slot < 5 ? slot : slot - 1;
  const row = slot < 5 ? 0 : Math.floor(place / 4);
  return { x: start - STEP * (slot < 5 ? slot : place % 4), y: 106 + STEP * row };
}
