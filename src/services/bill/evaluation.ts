/*
 * Declares the calls under Bill/EvaluateService and the shapes they exchange when the parties of a
 * consignment rate each other. The criteria for a direction come from evaluateConfigOuput,
 * addEvaluateInfo sends the scores given against them, and getEvaluateDetail reads an evaluation
 * back by consignment and direction. The two update calls address an evaluation by evaluateId
 * instead of by consignment.
 */
import type { EvaluateDirectionEnum, EvaluateStatusEnum, HandleStatusEnum } from '@/config/enums/evaluation';
import { client, get, post } from '@/network/operation';

/** Something that the parties of a transport rate each other by. */
export interface EvaluationCriterion {
  /**
   * The object and its id are both optional, while a score in EvaluationInput must have an
   * evaluateConfigId, so check for the id before building a score from a criterion.
   */
  evaluateConfig?: { id?: string; name?: string };
}

export interface EvaluationInput {
  consignmentId: string;
  evaluateDirection: EvaluateDirectionEnum;
  evaluateStatus: EvaluateStatusEnum;
  otherOpinions: string;
  /**
   * The id may be a number or a text, so the text id of an EvaluationCriterion fits without
   * conversion.
   */
  scores: { evaluateConfigId: string | number; score: number }[];
}

/** Without a status there is no evaluation yet. */
export interface EvaluationDetail {
  id?: string;
  evaluateStatus?: EvaluateStatusEnum;
  handleStatus?: HandleStatusEnum;
  handleStatus_Text?: string;
  handleResult_Text?: string;
  examineReason?: string;
  /** The appeal of the party that was rated. */
  statement?: string;
  otherOpinions?: string;
  /** Scores of the platform go from 0 to 100, all others count stars. */
  listEvaluateConfigOutPut?: {
    name?: string;
    summary?: string;
    evaluateDirection?: EvaluateDirectionEnum;
    /**
     * Read it together with the evaluateDirection of the same entry: a 4 may be four stars or 4
     * points out of 100.
     */
    score?: number;
  }[];
  listEvaluateConsignmentDetail?: { title?: string }[];
}

export const EvaluateServiceServiceProxy = client('Bill/EvaluateService', {
  addEvaluateInfo: post().body<EvaluationInput>(),
  addEvaluateInfoByDriver: post().body(),
  evaluateConfigOuput: get('direction').result<EvaluationCriterion[]>(),
  updateEvaluateInfo: post().body<{ evaluateId: string; cotent: string }>().result(),
  updateEvaluateSatisfaction: post().body<{ evaluateId: string; satisfaction: number }>().result(),
  getEvaluateDetail: get('ConsignmentId!', 'Direction!').result<EvaluationDetail>(),
  getConsignmentEvaluateList: get(
    'Condition.SearchKey',
    'Condition.EvaluateDirectionType!',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  addDriverComplaint: post().body().result(),
  getConsignmentEvaluateListFromShipper: get(
    'Condition.SearchKey',
    'Condition.EvaluateDirectionType!',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getIsHasEvaluateData: get('ConsignmentId!', 'EvaluateDirection!').result(),
});
