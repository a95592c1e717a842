import { WebPage } from '@/components/page/WebPage';
import { ApiConfig } from '@/core/api/config';

export const Announcement = () => (
  <WebPage url={`${ApiConfig.reportsPortal}/portal/announcements/KZR`} />
);
