/*
 * Offers a list of zones in a popup and passes the tapped one to the caller's choose function.
 * show keeps the given ZoneChoice, turns its zones into records that mark the shown one, and
 * opens; a tap then uses the kept choice. Without an argument it offers the zones of the finals
 * and answers a choice with a CrossFinalEvent.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { CrossFinalEvent } from './CrossEvents';
import { CrossServiceData } from './CrossServiceData';
import { CrossZonePanelSkin, CrossZoneRenderSkin } from './popupSkins';

/** The zones to choose from, the one on the screen, and what a choice does. */
export interface ZoneChoice {
  zones: readonly number[];
  shown: number;
  choose(zone: number): void;
}

export interface CrossZoneRender extends Parts<typeof CrossZoneRenderSkin> {}

/** A zone in the list. */
export class CrossZoneRender extends ListRenderer<{ zone: number; isShown: boolean }> {
  static override readonly skin = CrossZoneRenderSkin;

  protected override draw({ zone, isShown }: { zone: number; isShown: boolean }): void {
    this.lb.text = lang(1005277, zone);
    this.pic.visible = isShown;
  }
}

export interface CrossZonePanel extends Parts<typeof CrossZonePanelSkin> {}

/** Lets the player look at the finals of other zones, or at something else that each zone has. */
export class CrossZonePanel extends Popup {
  static override readonly skin = CrossZonePanelSkin;

  static get instance(): CrossZonePanel {
    return only(CrossZonePanel);
  }

  private choice: ZoneChoice | undefined;

  constructor() {
    super();
    this.list.cellClass = CrossZoneRender;
    // A tap on the zone already on the screen just closes the popup, without choosing it again.
    onRecordTap(this.list, ({ zone, isShown }: { zone: number; isShown: boolean }) => {
      this.close();
      if (!isShown) this.choice?.choose(zone);
    });
    this.btn.on('tap', () => this.close());
  }

  /**
   * The default is built at each call without an argument, so it has the current maxZone and
   * finalZone.
   */
  show(choice: ZoneChoice = finals()): void {
    this.choice = choice;
    showRecords(
      this.list,
      choice.zones.map((zone) => ({ zone, isShown: zone === choice.shown })),
    );
    this.open();
  }
}

/**
 * Zones count from 1: a maxZone of 3 gives 1, 2 and 3, and 0 gives an empty list.
 */
function finals(): ZoneChoice {
  const { maxZone, finalZone } = CrossServiceData.instance;
  return {
    zones: Array.from({ length: maxZone }, (_, i) => i + 1),
    shown: finalZone,
    choose: (zone) => dispatch(new CrossFinalEvent({ zone })),
  };
}
