import { action, actionBound, computed, observableRef } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { ContactUnit } from '@/services/auth/contact';
import type { Line, LineDetail } from '@/services/auth/line';
import type { Project } from '@/services/auth/projects';
import { AuthApi } from '@/services/facades';
import { fetchFixedPrice, type FixedPrice } from './fixedPrice';
import type { PlanSide } from './PlanSide';
import type { Questions } from '../../Questions';

export interface RouteOwner {
  readonly questions: Questions;
  /** Empty for the own enterprise. */
  readonly shipperId: string;
  readonly deliver: PlanSide;
  readonly receive: PlanSide;
}

/** The project and the line of a plan. A line fills both sides at once. */
export class PlanRoute {
  @observableRef accessor project: Project | undefined;
  @observableRef accessor lineData: LineDetail | undefined;
  @observableRef accessor fixedPrice: FixedPrice | undefined;
  /** Kilometres, once the user has typed some in place of the line's. */
  @observableRef accessor typedDistance: string | undefined;
  @observableRef private accessor projectList: readonly Project[] = [];

  constructor(private readonly owner: RouteOwner) {}

  /** A line that names projects limits the choice to these. */
  @computed get getProjectNameFilter(): readonly Project[] {
    const served = this.lineData?.projectId;
    return served?.length ? this.projectList.filter(({ id }) => served.includes(id)) : this.projectList;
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
    if (saved) {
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
      ([line, from, to]) =>
        line ? this.takeLine(line, from, to) : Toast.fail(text('appLogisticsHint:toast.acquisitionfailed')),
      takeBack,
    );
  }

  /** Its mileage and its limit of the projects go with it. */
  @action dropLine(): void {
    this.owner.questions.drop('line', 'saved line', 'line price');
    this.lineData = this.fixedPrice = undefined;
  }

  private takeLine(line: LineDetail, from: readonly ContactUnit[], to: readonly ContactUnit[]) {
    this.dropLine();
    this.lineData = line;
    this.typedDistance = undefined;
    if (!line.projectId?.includes(this.project?.id ?? '')) this.project = undefined;
    this.takeProjectOfLine();
    this.owner.deliver.takeUnit(
      from.find(({ id }) => id === line.deliveryContactUnitId),
      line,
    );
    this.owner.receive.takeUnit(
      to.find(({ id }) => id === line.receivorContactUnitId),
      line,
    );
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
