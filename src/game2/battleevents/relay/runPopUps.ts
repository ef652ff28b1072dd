/** The pop-ups about the awards for runs of the draft relay, and about past runs. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { Question } from '../../../game/common/Question.ts';
import { showRankAwards } from '../../../game/common/rankRow.ts';
import { channel } from '../../../game/social/chat/channels.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { draftedHeroes } from './heroes.ts';
import { TXBWHeroIconItem } from './TXBWSelectHero.ts';
import { type Share, shareType } from './TXBWService.ts';

const service = () => getInstance2('TXBWService');

export class TXBWAwardPanel extends smallPanel('Game2/TXBW/TXBWAwardPanel')<number> {
  override initData(activityId: number): void {
    this.x_title1.text = T.TXBWLAB24;
    this.x_title2.text = T.LEVEL_FUND3;
    // Each award is for one exact number of wins, so its band begins and ends with the same
    // number.
    const bands = service()
      .awards(activityId)
      .map(({ winNum, award }) => ({ from: winNum, to: winNum, award, words: fillIn(T.TXBW_WINS, [winNum]) }));
    showRankAwards(this.x_list, bands);
  }
}
registerView('TXBWAwardPanel', TXBWAwardPanel);

class TXBWShareItem extends sceneItem('Game2/TXBW/TXBWShareItem')<Share> {
  /**
   * Fills one row with a past run and redraws it completely, since the same row may be given other
   * data.
   */
  override dataChange(share: Share): void {
    const { winNum, highestNum, integral } = share;
    this.x_winFnt.rushFntHBox(this.x_winNum, winNum, FntCMD.DISCOUNT, 'middle', 'center');
    // Shows as many flowers as there were wins: with 2 wins those at index 0 and 1 are visible and
    // the others hidden.
    for (const [i, flower] of family(this, 'x_huaBan').entries()) flower.visible = i < winNum;
    this.x_name.text = T.TXBWLAB22;
    // One label holds all three numbers, one on each line, so their order has to match the
    // captions in the scene.
    this.x_numLab.text = [winNum, highestNum, digitalConversion(integral)].join('\n');
    onTap(this.x_shareBtn, () => service().getOneShare(share));
  }
}

/** The past runs of an activity. */
export class TXBWSharePanel extends smallPanel('Game2/TXBW/TXBWSharePanel')<number> {
  override initData(activityId: number): void {
    EuiUtil.setListData(this.x_list, TXBWShareItem, service().getShareArr(activityId));
  }
}
registerView('TXBWSharePanel', TXBWSharePanel);

/**
 * What the view of one run is opened with. `type` tells whether the run is the player's own or was
 * opened in another way, such as from a link in the chat.
 */
interface ShownShare {
  share: Share;
  type: (typeof shareType)[keyof typeof shareType];
}

/** A past run with its heroes. The player may share his own. */
export class TXBWMVPPanel extends smallPanel('Game2/TXBW/TXBWMVPPanel')<ShownShare> {
  override initData({ share, type }: ShownShare): void {
    this.x_win.text = share.winNum;
    this.x_highest.text = share.highestNum;
    this.x_integral.text = digitalConversion(share.integral);
    EuiUtil.setListData(this.x_team1, TXBWHeroIconItem, draftedHeroes(share.team1));
    EuiUtil.setListData(this.x_team2, TXBWHeroIconItem, draftedHeroes(share.team2));
    // Set in both directions, so that somebody else's run never offers to be shared.
    this.x_shareBtn.visible = type === shareType.own;
    // Hands over the run itself, because the next pop-up sends it to the chat without looking it
    // up again.
    onTap(this.x_shareBtn, () => getInstance('ViewControl').addSmallPanel(makeView('TXBWChatTipPanel', share)));
  }
}
registerView('TXBWMVPPanel', TXBWMVPPanel);

/** Asks into which channel a run is shared. */
export class TXBWChatTipPanel extends Question {
  /**
   * Uses the two answers of a yes-or-no question as two channels, so `no` isn't a refusal: it
   * shares the run too.
   */
  constructor(share: Share) {
    super('HeroDengXian/DengXianTipView', {
      text: T.TXBWLAB33,
      noWords: T.TXBWLAB34,
      yesWords: T.TXBWLAB35,
      // Yes sends the run to the world channel, no to the one across servers. Swapping the texts
      // of the buttons without these two calls would send it to the wrong place.
      yes: () => service().chatSendNews(channel.world, share),
      no: () => service().chatSendNews(channel.crossServer, share),
    });
  }
}
registerView('TXBWChatTipPanel', TXBWChatTipPanel);
