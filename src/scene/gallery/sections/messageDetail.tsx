/*
 * Shows the message detail screen with one fixed message, whose weight and time are already
 * formatted texts.
 */
import { MsgDetail } from '@/scene/message/MsgDetail';
import type { GallerySection } from '../section';

const item = {
  content: '您的承运单已被重庆山城物流有限公司拒绝原因：当天没有空余车辆',
  StartingAddress: '成都市武侯区',
  DestinationAddress: '重庆市渝北区',
  GoodsName: '大米',
  Weight: '30吨',
  AddTime: '2026-12-25 09:30:00',
};

export const messageDetail: GallerySection = { title: '消息详情', render: () => <MsgDetail item={item} /> };
