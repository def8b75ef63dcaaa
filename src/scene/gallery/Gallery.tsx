/*
 * Shows sample sections of controls on one scrolling page under a horizontal strip of tabs. The
 * chosen title is the only state: pressing a tab sets it, and the list of sections is filtered by
 * it on the next render. An empty title stands for all sections and is drawn as the first tab.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { sections } from './sections';

interface GalleryProps {
  /**
   * Title of the section to open with. Left out, all are shown; a title that matches none shows an
   * empty page with no tab selected.
   */
  section?: string;
}

/**
 * Merges this scene's props into the router's own interface. It affects types only and adds
 * nothing at run time.
 */
declare module '@/platform/router' {
  interface SceneProps {
    Gallery: GalleryProps;
  }
}

/** Every shared control in its states, for those who build the app. */
export function Gallery({ section = '' }: GalleryProps) {
  // The prop is just the starting value, so a later change of it doesn't move the tab.
  const [chosen, setChosen] = useState(section);
  // Titles act as filter and as React key, so they must differ. A section filtered out is
  // unmounted and loses what was typed in it.
  const shown = sections.filter(({ title }) => !chosen || title === chosen);
  return (
    <View style={[styles.page, { paddingTop: useInsets().top }]}>
      <ScrollView horizontal role="tablist" style={styles.tabs} contentContainerStyle={styles.tabsContent}>
        {['', ...sections.map(({ title }) => title)].map((title) => (
          <OnceTouch
            key={title}
            role="tab"
            aria-selected={title === chosen}
            onceTouchTime={0}
            onPress={() => setChosen(title)}
            style={styles.tab}
          >
            <Text style={title === chosen ? styles.chosen : styles.other}>{title || '全部'}</Text>
          </OnceTouch>
        ))}
      </ScrollView>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
        {shown.map(({ title, render: Section }) => (
          <View key={title} role="region" aria-label={title}>
            <Text style={styles.title}>{title}</Text>
            <Section />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StylesUtil.create({
  page: { flex: 1, backgroundColor: Colors.page },
  tabs: { flexGrow: 0, flexShrink: 0, backgroundColor: Colors.card },
  tabsContent: { paddingHorizontal: 8 },
  tab: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  chosen: { color: Colors.theme, fontSize: 14, fontWeight: '600' },
  other: { color: Colors.dimText, fontSize: 14 },
  sections: { padding: 12, gap: 16 },
  title: { color: Colors.faintText, fontSize: 13, marginBottom: 8 },
});
