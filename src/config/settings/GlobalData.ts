import { observable, observableRef, runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { pickPhoto, requestCameraPermission, type PhotoOptions } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import type { Area } from '@/services/auth/area';
import type { ServerEnum, ServerEnumItem } from '@/services/auth/dataDictionary';
import { ImageFileType, uploadFile } from '@/services/files';
import { KIVScope, RoleEnum } from '../enums/account';
import { CameraType } from '../enums/files';
import { isValueOf } from '../enums/isValueOf';
import { getAuthMaximumTonnage, getVessetMaximumTonnage } from './localSettings';

/** The server's enumerations, as its data dictionary answers them. */
interface ServerEnums {
  readonly enums?: readonly ServerEnum[];
}

/** A value that is held in memory and kept on the device. What is set while the kept one is being read stands. */
class KeptValue<Value> {
  @observableRef accessor value: Value;
  /** The value was set, or read from the device. */
  private isKnown = false;

  constructor(
    start: Value,
    private readonly read: () => Promise<Value>,
    private readonly write: (value: Value) => void,
  ) {
    this.value = start;
  }

  set(value: Value) {
    this.hold(value);
    this.write(value);
  }

  /** A failed read changes nothing; the next call tries again. */
  async load(): Promise<void> {
    if (this.isKnown) return;
    try {
      const kept = await this.read();
      if (!this.isKnown) this.hold(kept);
    } catch (error) {
      console.warn('storage', error);
    }
  }

  private hold(value: Value) {
    this.isKnown = true;
    runInAction(() => {
      this.value = value;
    });
  }
}

export type EnumItem = Required<ServerEnumItem>;

/** An item without a value can't be chosen; one without a label goes by its value. */
const usable = (items: readonly ServerEnumItem[]): EnumItem[] =>
  items.flatMap(({ value, label, ...item }) => (value ? { ...item, value, label: label ?? value } : []));

/** The items of a server enumeration, as the device keeps them; null when it has none of that type. */
export async function getEnumsByType(type: string) {
  const kept = await StorageUtil.getObjectData<readonly ServerEnum[]>(StorageKeys.all_enums);
  const items = kept && kept.find((entry) => entry.type === type)?.items;
  return items ? usable(items).map((item) => ({ ...item, name: item.label })) : null;
}

/** Small things that many screens read at once and that outlive every screen. */
class GlobalDataHolder {
  private readonly area = new KeptValue<readonly Area[]>(
    [],
    async () => (await StorageUtil.getObjectData<readonly Area[]>(StorageKeys.AreaKey)) || [],
    (area) => StorageUtil.saveObjectData(StorageKeys.AreaKey, area),
  );

  private readonly audited = new KeptValue<RoleEnum | ''>(
    RoleEnum.None,
    async () => {
      const role = await StorageUtil.getStringData(StorageKeys.AuditedKey);
      return isValueOf(RoleEnum, role) ? role : '';
    },
    (role) => StorageUtil.saveStringData(StorageKeys.AuditedKey, role),
  );

  private readonly jsVersionCode = new KeptValue<string>(
    '',
    () => StorageUtil.getStringData(StorageKeys.JsVersionKey),
    (label) => StorageUtil.saveStringData(StorageKeys.JsVersionKey, label),
  );

  @observable private accessor isDriver = false;
  @observable private accessor versionCode = '';

  @observableRef private accessor enums: ServerEnums = {};

  /** Keeps the server's enumerations. */
  setEnums(answer: ServerEnums) {
    runInAction(() => (this.enums = answer));
    StorageUtil.saveObjectData(StorageKeys.all_enums, answer.enums ?? []);
  }

  getEnums(): ServerEnums {
    return this.enums;
  }

  /** The nodes of a waybill at which a driver arrives. */
  getArrivalNodeEnum(): readonly EnumItem[] {
    return this.itemsOf('ArrivalNodeEnum');
  }

  /** The nodes at which an advance payment can be made. */
  getPreArrivalNodeEnum(leftOut: readonly string[] = []): readonly EnumItem[] {
    return this.itemsOf('PreMoneySplitPointEnum').filter(({ value }) => value !== 'none' && !leftOut.includes(value));
  }

  private itemsOf(type: string): readonly EnumItem[] {
    return usable(this.enums.enums?.findLast((entry) => entry.type === type)?.items ?? []);
  }

  /** Whether the account also drives: the enterprise's functions are closed to it. */
  setIsDriverAccount(isDriver: boolean) {
    runInAction(() => {
      this.isDriver = isDriver;
    });
  }

  getIsDriver(): boolean {
    return this.isDriver;
  }

  /** The tree of provinces, cities and districts. */
  setArea(area: readonly Area[]) {
    this.area.set(area);
  }

  getAreaFromStore(): Promise<void> {
    return this.area.load();
  }

  getArea(): readonly Area[] {
    return this.area.value;
  }

  /** The version of the installed app. */
  setVersionCode(version: string) {
    runInAction(() => {
      this.versionCode = version;
    });
  }

  getVersionCode(): string {
    return this.versionCode;
  }

  /** The role of the account; empty on a phone that nobody has logged in on. */
  setAudited(role: RoleEnum) {
    this.audited.set(role);
  }

  getAuditedFromStore(): Promise<void> {
    return this.audited.load();
  }

  getAudited(): RoleEnum | '' {
    return this.audited.value;
  }

  /** The label of the installed script update. */
  setJsVersionCode(label: string) {
    this.jsVersionCode.set(label);
  }

  /** Answers at once; the first call also has the kept label read, which observers see arrive. */
  getJsVersionCode(): string {
    void this.jsVersionCode.load();
    return this.jsVersionCode.value;
  }

  /** The organisation that runs the platform. */
  getOrgCode(): string {
    return 'O1E000';
  }

  readonly getAuthMaximumTonnage = getAuthMaximumTonnage;
  readonly getVessetMaximumTonnage = getVessetMaximumTonnage;

  cameraOptions(): PhotoOptions {
    return { camera: CameraType.back, maxWidth: 1000, maxHeight: 1000, quality: 0.8 };
  }

  /** Runs the operation once the user has allowed the camera; a user who hasn't is told where it stops. */
  async requestCamera(operation?: () => void | Promise<void>): Promise<void> {
    if (await requestCameraPermission().catch(() => false)) await operation?.();
    else Toast.fail(text('appLogisticsHint:toast.checkcameraoralbumpermissions'));
  }

  /** Phones show their album to any app that asks for one photo of it. */
  async requestGallery(operation?: () => void | Promise<void>): Promise<void> {
    await operation?.();
  }

  /** Has a bank card photographed and recognised; the operation receives its number. */
  takePhoto(callBack: (cardNumber: string) => void): Promise<void> {
    return this.requestCamera(() => this.photographBankCard(callBack));
  }

  private async photographBankCard(callBack: (cardNumber: string) => void) {
    const isStillHere = Actions.noteScene();
    const photo = await pickPhoto('camera', this.cameraOptions()).catch(() => {
      Toast.fail(text('appLogisticsHint:toast.checkcameraoralbumpermissions'), 1);
    });
    if (!photo) return;
    const imageId = await uploadFile({
      imagePath: photo.uri,
      name: photo.name,
      imageFileType: ImageFileType.Normal,
      photoScope: KIVScope.DriverRegister,
      isCancelToastTip: true,
    });
    if (imageId && isStillHere()) Actions.open('BankCardOcr', { imageId, callBack });
  }
}

export const GlobalData = new GlobalDataHolder();

onLoginEnd(() => {
  GlobalData.setAudited(RoleEnum.None);
  GlobalData.setIsDriverAccount(false);
});
