/*
 * Sets up the forge's window: its background, title and three tabs, each with a text, a picture
 * and a page. The constructor also starts the controller, which the pages need for their requests
 * to reach the server.
 */
import { Fun } from '../../core/tables/Fun';
import { Module } from '../../ui/window/Module';
import { tabPictures } from '../../ui/window/TabRender';
import { LianLuController } from './LianLuController';
import { LianLuData } from './LianLuData';
import { LianLuPanel1 } from './LianLuPanel1';
import { LianLuPanel2 } from './LianLuPanel2';
import { LianLuPanel3 } from './LianLuPanel3';

/** The forge. Its tabs turn blueprints into equipment, into other blueprints, and into material. */
export class LianLuModule extends Module {
  protected override background = 'room_smithy_jpg';
  protected override hasCurrencies = true;

  constructor() {
    super();
    LianLuController.listen();
    const pictures = (place: number) => tabPictures('220_json.220_1_', place);
    this.dataList = [
      {
        idx: 0,
        txt: 1008301,
        fun: Fun.forgeBuilding,
        pictures: pictures(0),
        // Pages are given as functions, so the class is looked up only when the function is
        // called. The dot is a function too, because its answer changes with the bag and with
        // time.
        page: () => LianLuPanel1,
        dot: () => LianLuData.instance.setNote4(),
      },
      { idx: 1, txt: 1008302, fun: Fun.forge, pictures: pictures(1), page: () => LianLuPanel2 },
      { idx: 2, txt: 1008303, fun: Fun.forge, pictures: pictures(2), page: () => LianLuPanel3 },
    ];
    this.topUi.title.source = 'wz_json.62';
  }
}
