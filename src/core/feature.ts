import {
  GoodsChangeEvent,
  LoginChlianEvent,
  LoginErrorEvent,
  MvcDatasEvent,
  TimeInfoEvent,
  UpdateEvent,
  VerifiedEvent,
  VerifiedOutEvent,
  VipBuyNumInfoEvent,
  VipNumInfoEvent,
  WanjNumBuyEvent,
  WanjNumEvent,
} from './CoreEvents';
import type { Feature } from './features';
import { GoodsChangeCommand } from './net/GoodsChangeCommand';
import {
  LoginChlianCommand,
  LoginErrorCommand,
  VerifiedCommand,
  VerifiedOutCommand,
} from './net/sessionCommands';
import { UpdateCommand } from './net/UpdateCommand';
import { MvcDatasCommand } from './tables/MvcDatasCommand';
import {
  VipBuyNumInfoCommand,
  VipNumInfoCommand,
  WanjNumBuyCommand,
  WanjNumCommand,
} from './time/counterCommands';
import { TimeInfoCommand } from './time/TimeInfoCommand';

export const feature: Feature = {
  commands: [
    [UpdateEvent, UpdateCommand],
    [LoginErrorEvent, LoginErrorCommand],
    [LoginChlianEvent, LoginChlianCommand],
    [VerifiedOutEvent, VerifiedOutCommand],
    [VerifiedEvent, VerifiedCommand],
    [GoodsChangeEvent, GoodsChangeCommand],
    [MvcDatasEvent, MvcDatasCommand],
    [TimeInfoEvent, TimeInfoCommand],
    [WanjNumEvent, WanjNumCommand],
    [WanjNumBuyEvent, WanjNumBuyCommand],
    [VipNumInfoEvent, VipNumInfoCommand],
    [VipBuyNumInfoEvent, VipBuyNumInfoCommand],
  ],
};
