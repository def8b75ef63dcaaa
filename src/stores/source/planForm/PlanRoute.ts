import { action, actionBound, computed, observable, observableRef } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { ContactUnit } from '@/services/auth/contact';
import type { Line, LineDetail } from '@/services/auth/line';
import type { Project } from '@/services/auth/projects';
import { AuthApi } from '@/services/facades';
import { AuthFieldSettingStore } from '../../certification/AuthFieldSettingStore';
import { fetchFixedPrice, type FixedPrice } from './fixedPrice';
import type { PlanSide } from './PlanSide';
import type { Questions } from '../../Questions';

export interface RouteOwner {
  readonly questions: Questions;
  /** Empty for the own enterprise. */
  readonly shipperId: string;
  readonly deliver: PlanSide;
  readonly receive: PlanSide;
  /** Of a plan that is changed. */
  readonly billId?: string;
}

/** The project and the line of a plan. A line fills both sides at once. */
export class PlanRoute {
  @observableRef accessor project: Project | undefined;
  @observableRef accessor lineData: LineDetail | undefined;
  @observableRef accessor fixedPrice: FixedPrice | undefined;
  /** Kilometres, once the user has typed some in place of the line's. */
  @observableRef accessor typedDistance: string | undefined;
  @observableRef private accessor projectList: readonly Project[] = [];
  /** The project was there first: its line doesn't limit the choice of another one. */
  @observable private accessor isLineOfProject = false;

  constructor(private readonly owner: RouteOwner) {}

  /** A line that was chosen, and names projects, limits the choice to these. */
  @computed get getProjectNameFilter(): readonly Project[] {
    const served = this.isLineOfProject ? undefined : this.lineData?.projectId;
    return served?.length ? this.projectList.filter(({ id }) => served.includes(id)) : this.projectList;
  }

  /** Where the form has no row for projects, one comes and goes with the line. */
  get showsProject(): boolean {
    return BusinessSettingStore.storeObj.isOpenProject !== '0';
  }

  private get hidesProject(): boolean {
    return !this.showsProject && isSure('settings');
  }

  /** Whose lines are offered. A project that nobody sees limits nothing. */
  get chosenProjectId(): string {
    return (this.showsProject && this.project?.id) || '';
  }

  get handwrittenDistance(): string {
    return this.typedDistance ?? String(this.lineData?.fixedMileage || '');
  }

  @actionBound setHandwrittenDistance(typed: string): void {
    this.typedDistance = typed;
  }

  load(): void {
    const saved = this.lineData;
    void this.owner.questions.ask(
      'projects',
      () => AuthApi.getProjectsServiceProxyService().getProjectBox(this.owner.shipperId),
      (projects) => {
        this.projectList = projects ?? [];
        // Only a line that was chosen meanwhile brings its project.
        if (!this.project && this.lineData !== saved) this.takeProjectOfLine();
      },
    );
    // A plan that is changed keeps the people and the places that it was saved with.
    if (saved && !this.owner.billId) {
      void this.owner.questions.ask(
        'saved line',
        () => AuthApi.getLineInfoService().getLineInfoDetails(saved.id),
        (line) => {
          this.owner.deliver.followLine(line);
          this.owner.receive.followLine(line);
        },
      );
    }
    this.getFixedPrice();
  }

  awaitProjects = () => this.owner.questions.awaiting('projects');

  /** Nothing of another shipper's books stays. */
  @action reset(): void {
    this.clearProject();
    this.dropLine();
    this.projectList = [];
    this.clearSides();
    this.load();
  }

  /** A line that doesn't serve the project goes; the project's only line comes, and its prices with it. */
  @actionBound chooseProject(project: Project): void {
    if (project.id === this.project?.id) return;
    this.project = project;
    const take = (lines: readonly Line[] | null) => {
      if (lines?.some(({ id }) => id === this.lineData?.id)) return;
      if (this.lineData) {
        this.dropLine();
        this.clearSides();
      }
      const [only, ...others] = lines ?? [];
      if (only && others.length === 0) this.chooseAddressLine(only, this.clearProject);
    };
    const request = () => AuthApi.getLineInfoService().getLineInfoByProId(project.id, this.owner.shipperId);
    void this.owner.questions.askOnce('line', request, take, this.clearProject);
  }

  @actionBound clearProject(): void {
    this.owner.questions.drop('line');
    this.project = undefined;
  }

  @actionBound chooseAddressLine({ id }: Line, takeBack?: () => void): void {
    const { questions, deliver, receive } = this.owner;
    void questions.askOnce(
      'line',
      () =>
        Promise.all([AuthApi.getLineInfoService().getLineInfoDetails(id), deliver.fetchUnits(), receive.fetchUnits()]),
      ([line, from, to]) => {
        const ends = [
          from.find((unit) => unit.id === line?.deliveryContactUnitId),
          to.find((unit) => unit.id === line?.receivorContactUnitId),
        ] as const;
        // With neither end in the books, it is a line of somebody else's.
        if (!line || !ends.some(Boolean)) return Toast.fail(text('appLogisticsHint:toast.acquisitionfailed'));
        this.isLineOfProject = !!this.chosenProjectId;
        this.takeLine(line, ...ends);
      },
      takeBack,
    );
  }

  /** Kilometres that no row shows are for the line's own addresses: between others the way is estimated. */
  @action leaveMileage(): void {
    if (AuthFieldSettingStore.HandwrittenDistance.isRequired) return;
    const { lineData: line, owner } = this;
    const isItsWay =
      owner.deliver.address?.id === line?.deliveryContactAddressId &&
      owner.receive.address?.id === line?.receivorContactAddressId;
    this.typedDistance = isItsWay ? undefined : '';
  }

  /** An end was changed by hand. A project that no row shows came with the line. */
  @action leaveLine(): void {
    if (this.hidesProject && this.lineData) this.clearProject();
    this.leaveMileage();
    this.dropLine();
  }

  /** Its mileage and its limit of the projects go with it. */
  private dropLine() {
    this.owner.questions.drop('line', 'saved line', 'line price');
    this.lineData = this.fixedPrice = undefined;
  }

  private takeLine(line: LineDetail, from: ContactUnit | undefined, to: ContactUnit | undefined) {
    this.dropLine();
    this.lineData = line;
    this.typedDistance = undefined;
    if (this.hidesProject || !line.projectId?.includes(this.project?.id ?? '')) this.project = undefined;
    this.takeProjectOfLine();
    this.owner.deliver.takeUnit(from, line);
    this.owner.receive.takeUnit(to, line);
    this.getFixedPrice();
  }

  private takeProjectOfLine() {
    if (this.lineData && this.getProjectNameFilter.length === 1) this.project = this.getProjectNameFilter[0];
  }

  private clearSides() {
    this.owner.deliver.clear();
    this.owner.receive.clear();
  }

  private getFixedPrice() {
    const request = () => fetchFixedPrice('line', this.lineData?.id ?? '');
    void this.owner.questions.insist('line price', request, (fixedPrice) => (this.fixedPrice = fixedPrice));
  }
}
